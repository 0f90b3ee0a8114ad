import { useState } from 'react';

import { accepted } from '@/core/accepted';
import { isRefused } from '@/core/result';
import type { ServiceResult } from '@/core/types';

/**
 * Sends what must not arrive twice. After an attempt without an answer, the next one looks first whether that has arrived:
 *
 *     const sendOnce = useSendOnce();
 *     await sendOnce(() => handIn(work), async () => !!(await load()).submission);
 */
export const useSendOnce = () => useState(createSendOnce)[0];

function createSendOnce() {
  let isUnsure = false;
  return async (send: () => Promise<ServiceResult>, hasArrived: () => Promise<boolean>) => {
    if (isUnsure && (await hasArrived())) return;
    isUnsure = false;
    await accepted(send()).catch((refusal) => {
      isUnsure = !isRefused(refusal);
      throw refusal;
    });
  };
}
