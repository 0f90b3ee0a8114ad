/*
 * Draws three rows of links for an offer: the comparative feedback, the position, and the attached
 * documents. The first two navigate with ids from the record and from ids. The attachments are
 * loaded by folder when the record names one, and a press on a name opens that file through
 * useAction.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { DashedLine } from '@/component/basic/DashedLine';
import { Text } from '@/component/basic/Text';
import { look } from '@/core/look';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useAction } from '@/core/sending/useAction';
import { useList } from '@/core/useList';

import { DetailLink } from '../../DetailLink';
import { isMissing } from '../../isMissing';
import { openStored } from '../openStored';
import { documentType } from '../services';
import type { OfferIds } from './loadOffer';
import { downloadCandidateDocuments } from './services';
import type { HiringApprovalDetails } from './types';

/**
 * Used for finding the root folder as well as for opening a file, so both speak of the same kind
 * of document.
 */
const letters = 'CandidateOfferLetter';

/**
 * Root and folder are joined without a separator, so one of them has to bring it. If no root is
 * known, the list is empty and no failure is shown.
 */
async function loadAttachments(folder: string) {
  const root = (await documentType(letters)).payload?.[0]?.DocumentPath;
  return root ? downloadCandidateDocuments(root + folder) : [];
}

/** Where an approver reads on: what the interviews have found, the position, and the offer's own documents. */
export function OfferLinks({ record, ids }: { record: HiringApprovalDetails; ids: OfferIds }) {
  const folder = record.CandidateAttachDocPath;
  // Without a folder there is no loader and so no request. The exclamation mark rests on isMissing
  // having ruled out null and undefined.
  const attachments = useList(isMissing(folder) ? null : () => loadAttachments(folder!), {
    of: folder,
    isQuiet: true,
  });
  // The doubled backslash is a single one in the string: folder "x" and name "a.pdf" give
  // "x\a.pdf".
  const [open] = useAction((name: string) => openStored(letters, `${folder}\\${name}`));

  const compare = () =>
    RootNavigation.navigate(Routes.ViewFeedback, {
      interviewId: null,
      candidateInterviewDetails: {
        candidateDetails: record,
        LEVEL: 'HR',
        RRSEmployer: ids.employerId,
        CandidateId: ids.candidateId,
        candidateMappingID: ids.mappingId,
      },
    });
  // A failed load swaps just the third row's links for a retry; the other two stay usable. With no
  // attachments, that row keeps its label and nothing beside it. File names serve as keys, so they
  // must differ within a folder.
  const rows = [
    ['Feedback', <DetailLink key="" title="Comparative Feedback" onPress={compare} />],
    [
      'RRS',
      <DetailLink
        key=""
        title="RRS Details"
        onPress={() => RootNavigation.navigate(Routes.CreateRRS, { mode: 'vw', rrsId: record.RRSId })}
      />,
    ],
    [
      'Attachments',
      attachments.failure ? (
        <DetailLink key="" title="Try again" onPress={attachments.reload} />
      ) : (
        attachments.rows.map((name) => <DetailLink key={name} title={name} onPress={() => open(name)} />)
      ),
    ],
  ] as const;
  return rows.map(([label, links], i) => (
    <Fragment key={label}>
      {i > 0 && <DashedLine />}
      <View style={styles.row}>
        <Text kind="small" style={styles.label}>
          {label}
        </Text>
        <View style={styles.links}>{links}</View>
      </View>
    </Fragment>
  ));
}

/**
 * The fixed width of the label makes the links of the three rows begin at the same edge.
 */
const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingVertical: 13 },
  label: { width: 104, paddingRight: 8, color: look.secondaryText },
  links: { flex: 1, minWidth: 0, gap: 26 },
});
