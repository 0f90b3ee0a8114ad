import { useState } from 'react';

import { accepted } from './accepted';
import { mayHaveArrived } from './result';
import type { ServiceResult } from './types';

type Look = () => Promise<boolean>;

/**
 * Sends what must not arrive twice. After an attempt without an answer, the next one looks first whether that has arrived:
 *
 *     const sendOnce = useSendOnce();
 *     await sendOnce(() => handIn(work), async () => !!(await load()).submission);
 *
 * Where the user is to hear of it, or more is asked before sending, one looks at the beginning:
 *
 *     if (await sendOnce.hasArrived(async () => !!(await load()).submission)) return showFlashMessage('…');
 *     await sendOnce(() => handIn(work));
 */
export const useSendOnce = () => useState(createSendOnce)[0];

export function createSendOnce() {
  let isUnsure = false;

  /** Whether the last attempt was stored although nobody heard of it. */
  async function hasArrived(look: Look) {
    const isThere = isUnsure && (await look());
    isUnsure = false;
    return isThere;
  }

  /** Resolves with the answer, or with nothing when the last attempt had arrived. */
  function sendOnce<Payload>(send: () => Promise<ServiceResult<Payload>>): Promise<ServiceResult<Payload>>;
  function sendOnce(send: () => Promise<ServiceResult>, look: Look): Promise<ServiceResult | undefined>;
  async function sendOnce(send: () => Promise<ServiceResult>, look?: Look) {
    if (look && (await hasArrived(look))) return undefined;
    return accepted(send()).catch((refusal) => {
      isUnsure = mayHaveArrived(refusal);
      throw refusal;
    });
  }

  return Object.assign(sendOnce, { hasArrived });
}
