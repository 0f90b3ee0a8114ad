import { useState } from 'react';

import { getBuLabel } from '@/core/access';
import { failure } from '@/core/sending/result';
import { useStore } from '@/core/store';
import { useRecord } from '@/core/useRecord';

import { createAmountReader, type AmountField, type Amounts } from './amounts';
import { loadOffer, loadRecord, type Offer, type OpenedOffer } from './loadOffer';
import { changesIn, type DrawLines } from './offerLines';
import { getProcessStatus } from './services';
import type { HiringApprovalDetails } from './types';

export const notAvailable = 'Candidate details are not available right now. Please try again after sometime.';

interface Latest {
  /** What it has taken the place of. */
  of: Offer;
  record: HiringApprovalDetails;
  amounts: Amounts;
  changes: string[];
}

export type ShownOffer = ReturnType<typeof useOffer>;

/** An offer with its amounts and how far it is, as one of the screens shows it. */
export function useOffer(opened: OpenedOffer | undefined, fields: readonly AmountField[], draw: DrawLines) {
  const buLabel = useStore(getBuLabel);
  const [readAmounts] = useState(createAmountReader);
  const loaded = useRecord(opened ? () => loadOffer(opened) : null);
  const offer = loaded.record;

  const figures = useRecord(
    offer
      ? async () => {
          const { candidateId, employerId, mappingId } = offer.ids;
          const [{ amounts, failure: unread }, status] = await Promise.all([
            readAmounts(offer.record, fields),
            getProcessStatus(employerId, candidateId, null, null, mappingId).catch(() => null),
          ]);
          const sets = status?.payload?.recordsets;
          return { amounts, sets, isWhole: !unread && Array.isArray(sets) };
        }
      : null,
    { of: offer?.turn, isQuiet: true },
  );

  const [replaced, setReplaced] = useState<Latest>();
  const latest = offer && replaced?.of === offer ? replaced : undefined;
  const record = latest?.record ?? offer?.record;
  const amounts = latest?.amounts ?? figures.record?.amounts ?? {};
  const lines = record ? draw(record, amounts, buLabel) : [];

  /** The labels of what is not as the user sees it any more; it is shown as it is now. */
  const findChanges = async () => {
    const now = offer && (await loadRecord(offer.ids));
    if (!now) throw failure(0, { Message: notAvailable });
    const { amounts: read, failure: unread } = await readAmounts(now, fields);
    if (unread) throw unread;
    const changes = changesIn(lines, draw(now, read, buLabel));
    if (changes.length) setReplaced({ of: offer, record: now, amounts: read, changes });
    return changes;
  };

  return {
    loaded,
    ids: offer?.ids,
    record,
    lines,
    changes: latest?.changes ?? [],
    sets: figures.record?.sets,
    /** Nothing can be decided before all is there. */
    isWhole: !!figures.record?.isWhole && !figures.isRefreshing,
    /** Why that is not so, unless it is on its way. */
    hasFailed: !figures.isLoading && !figures.isRefreshing && !!offer && !figures.record?.isWhole,
    loadFigures: figures.reload,
    findChanges,
  };
}
