import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Field } from '@/component/basic/Field';
import { Icon } from '@/component/basic/Icon';
import { Text } from '@/component/basic/Text';
import { DetailColumns } from '@/component/request/DetailColumns';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { AnchoredDropdown } from '@/controls/dropdown/AnchoredDropdown';
import { LookupField } from '@/controls/LookupField';
import { SearchSelectField } from '@/controls/dropdown/SearchSelectField';
import { SideChoice, yesOrNo } from '@/controls/SideChoice';
import AppConstants from '@/core/AppConstants';
import { showFlashMessage } from '@/core/messages';
import { sameId } from '@/core/sameId';
import { useStore } from '@/core/store';
import { getTNEConfig } from '@/core/tne/tneConfig';
import type { FormFields } from '@/core/useForm';
import { useList, type List } from '@/core/useList';

import { GetCountryData, GetTravelPurpose } from '../services';
import type { CountryItem, EmployeeSearchRecord, TravelRequestDetails } from '../types';
import { AdvanceList } from './AdvanceList';
import { CostCenterField, ProjectCodeField } from './CostCenterField';
import { itemsOf } from './itemsOf';
import { isOwner, mayRemoveCompanions } from './companions';
import { OnBehalf } from './OnBehalf';
import { warningsOf } from './papers';
import { TravellerList } from './TravellerList';
import { billTo, isOverseas, selfEntry, typedNumber } from './travelRequest';

interface TravelInformationStepProps {
  request: FormFields<TravelRequestDetails>;
  /** The user. */
  self: EmployeeSearchRecord;
  /** Those for whom the user may ask; left out where one may only ask for oneself. */
  team?: List<EmployeeSearchRecord>;
  today: string;
}

/** Who travels, why, where to, and who pays for it. */
export function TravelInformationStep({ request, self, team, today }: TravelInformationStepProps) {
  const { form, change, text, value } = request;
  const config = useStore(getTNEConfig);
  const purposes = useList(itemsOf(GetTravelPurpose));
  const countries = useList(GetCountryData);
  const isAbroad = isOverseas(form);
  const offersAdvance = config.AdvanceRequired.Visible || isAbroad;
  const isForClient = form.WorkTypeId === '161';
  const warnings = warningsOf(form, today, config.Visa.Validations.Required);

  const typeNumber = (text: string) => {
    const number = typedNumber(text, form.ClientContactNumber);
    if (number === undefined) return showFlashMessage('Contact number cannot be greater than 10 digits');
    change({ ClientContactNumber: number });
  };
  /** The country that the travellers were chosen for; "Domestic" empties the field. */
  const [chosenFor, setChosenFor] = useState(form.TravelCountryId);
  /** Only the owner's own entry is left: the others were chosen for another journey. */
  const pickCountry = async ({ CountryId, CountryName }: CountryItem) => {
    const picked = { TravelCountryId: CountryId, TravelCountryName: CountryName };
    if (sameId(CountryId, chosenFor)) return change(picked);
    if (!(await mayRemoveCompanions(form))) return;
    const owner = [self, ...(team?.rows ?? [])].find(({ EmployeeId }) => sameId(EmployeeId, form.SubmittedFor));
    const entry = form.ListTravellers.find(isOwner) ?? (owner && selfEntry(owner));
    setChosenFor(CountryId);
    change({ ...picked, ListTravellers: entry ? [entry] : [] });
  };

  return (
    <KeyboardScroll contentContainerStyle={styles.content}>
      <View style={styles.fields}>
        {warnings.length > 0 && (
          <View role="alert" style={styles.warnings}>
            <Icon name="warning" size={AppConstants.ScaledPixel[20]} color={warningColour} />
            <View style={styles.warningTexts}>
              {warnings.map((warning) => (
                <Text key={warning} kind="small" style={styles.warning}>
                  {warning}
                </Text>
              ))}
            </View>
          </View>
        )}
        <DetailColumns
          items={[
            ['Name', form.EmployeeName],
            ['Employee ID', form.employmentNumber],
            ['Designation', form.Designation],
            ['Grade', form.Grade],
          ]}
        />
        {team && <OnBehalf {...{ request, self, team }} />}
        <LookupField
          label="Travel Purpose"
          placeholder="Select Purpose"
          mandatory
          items={purposes.rows}
          onPressEmpty={purposes.failure && purposes.reload}
          {...value('TravelPurposeId')}
          text={form.TravelPurpose}
          onChange={(id, { LookupText }) => change({ TravelPurposeId: String(id), TravelPurpose: LookupText })}
        />
        {config.isCostCenter.Visible &&
          (config.isCostCenter.showProjectCodes ? (
            <ProjectCodeField label={config.isCostCenter.Label} {...value('CostCenter')} />
          ) : (
            <CostCenterField label={config.isCostCenter.Label} {...value('CostCenter')} />
          ))}
        <AnchoredDropdown
          heading="Bill To"
          defaultText="Select Bill To"
          options={billTo}
          {...request.choice('BillTo')}
          selected={billTo.find((one) => one === form.BillTo)}
          rowKeyExtractor={(one) => one}
          rowValueExtractor={(one) => one}
        />
        <SideChoice
          label="Travel Type"
          options={[
            ['151', 'Domestic'],
            ['152', 'Overseas'],
          ]}
          value={form.TravelTypeId}
          onChange={(TravelTypeId) =>
            change(
              TravelTypeId === '151' ? { TravelTypeId, TravelCountryId: '', TravelCountryName: '' } : { TravelTypeId },
            )
          }
        />
        {isAbroad && (
          <SearchSelectField
            label="Country"
            options={countries.rows}
            onPressEmpty={countries.failure && countries.reload}
            uniqueKey="CountryId"
            searchKey="CountryName"
            valueExtractor={({ CountryName, CountryCode }) => `${CountryName}${CountryCode && ` (${CountryCode})`}`}
            value={countryOf(form, countries.rows)}
            onChange={(country) => country && pickCountry(country)}
            fault={value('TravelCountryId').fault}
          />
        )}
        <SideChoice
          label="Work Type"
          options={[
            ['161', 'Client'],
            ['162', 'Non Client'],
          ]}
          {...value('WorkTypeId')}
        />
        {isForClient && (
          <>
            <CostCenterField label="Client Name" mandatory {...value('ClientName')} />
            <Field label="Contact Person" autoCorrect={false} {...text('ClientContactName')} />
            <Field
              label="Contact Number"
              keyboardType="number-pad"
              {...text('ClientContactNumber')}
              onChangeText={typeNumber}
            />
          </>
        )}
        <Field label="Description" {...text('Description')} />
        {offersAdvance && <SideChoice label="Advance Required" options={yesOrNo} {...value('IsAdvanceRequired')} />}
      </View>
      <View style={styles.lists}>
        {offersAdvance && form.IsAdvanceRequired && <AdvanceList request={request} />}
        <TravellerList request={request} />
      </View>
    </KeyboardScroll>
  );
}

/** The country as the list has it, or as the request names it. */
function countryOf(form: TravelRequestDetails, countries: CountryItem[]): CountryItem | null {
  const { TravelCountryId: id, TravelCountryName: CountryName } = form;
  if (!id) return null;
  return (
    countries.find(({ CountryId }) => sameId(CountryId, id)) ?? { CountryId: Number(id), CountryName, CountryCode: '' }
  );
}

const warningColour = '#8A6D3B';

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  fields: { padding: 16, paddingTop: 12, gap: 10, backgroundColor: AppConstants.whiteColor },
  lists: { flexGrow: 1, padding: 16, paddingTop: 12, gap: 8, backgroundColor: AppConstants.backgroundColor },
  warnings: {
    padding: 12,
    flexDirection: 'row',
    gap: 12,
    borderRadius: 7,
    backgroundColor: '#FCF8E3',
  },
  warningTexts: { flex: 1, gap: 4 },
  warning: { fontFamily: AppConstants.mediumFont, color: warningColour },
});
