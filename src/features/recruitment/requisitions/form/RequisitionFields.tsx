import { StyleSheet, View } from 'react-native';

import { Text } from '@/component/basic/Text';
import { TextLink } from '@/component/basic/TextLink';
import { DetailColumns } from '@/component/request/DetailColumns';
import { SupportDocument } from '@/controls/documents/SupportDocument';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { sameId } from '@/core/sameId';
import { useAction } from '@/core/sending/useAction';
import type { Id } from '@/core/types';
import { useToday } from '@/core/useToday';

import { LabeledDropdown } from '../../LabeledDropdown';
import { arrDocumentExts, openSupportDocument } from '../supportDocument';
import type { RRSDetailRow } from '../types';
import type { FieldsGiven } from './fieldsOf';
import { PositionFields } from './PositionFields';
import { isLocked } from './requisition';
import { TermsFields } from './TermsFields';

interface RequisitionFieldsProps extends Omit<FieldsGiven, 'today'> {
  /** The stored requisition. */
  row: RRSDetailRow | undefined;
  /** Where the document lies that the requisition has already. */
  document: string;
  businessUnit: string;
  mayPickOrganization: boolean;
  onSelectOrganization: (employerId: Id) => void;
  onPickTitle: (title: string) => void;
}

/** The particulars of a requisition. */
export function RequisitionFields(props: RequisitionFieldsProps) {
  const { request, mode, lists, isBegun, isEmptied, row, businessUnit } = props;
  const { form, change } = request;
  const [openDocument] = useAction(openSupportDocument);
  const given = { request, mode, lists, isBegun, isEmptied, today: useToday() };
  return (
    <View style={styles.fields}>
      {props.mayPickOrganization && (
        <LabeledDropdown
          options={lists.organisations}
          selected={lists.organisations.find(({ Employerid }) => sameId(Employerid, form.employerId))}
          noCaption
          defaultText="Select Organization"
          disabled={isLocked(mode, 'employerId') || isBegun}
          rowKeyExtractor={({ Employerid }) => Employerid}
          rowValueExtractor={({ EmployerName }) => EmployerName}
          onSelectItem={({ Employerid }) => props.onSelectOrganization(Employerid)}
        />
      )}
      <Text role="heading" kind="title">
        RRS PARTICULARS
      </Text>
      {row && (mode === 'eu' || mode === 'seu') && (
        <DetailColumns
          items={[
            ['RRS ID', String(row.RRSNumber)],
            ['RRS Title', row.RRSTitle?.replaceAll('_', '_\u200b')],
            ['Created Date', formatDate(row.RRSCreationDate, 'DD-MMM-YYYY', 'written')],
          ]}
        />
      )}
      <PositionFields {...given} businessUnit={businessUnit} onPickTitle={props.onPickTitle} />
      <TermsFields {...given} />
      <SupportDocument
        prompt="Select file to upload"
        allowedExts={arrDocumentExts}
        value={form.uploadedFile}
        onChange={(file) => change({ uploadedFile: file ?? null })}
      />
      {row && props.document && <TextLink title="View Job Description" onPress={() => openDocument(row)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { padding: 16, gap: 10, backgroundColor: AppConstants.whiteColor },
});
