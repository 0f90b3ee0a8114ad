import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { DashedLine } from '@/component/basic/DashedLine';
import { Icon } from '@/component/basic/Icon';
import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import { EmptyList } from '@/component/list/EmptyList';
import { RowBoundary } from '@/component/list/RowBoundary';
import { SelectionBar } from '@/component/list/SelectionBar';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import { emptyText } from '@/controls/DateField';
import { AnchoredDropdown } from '@/controls/dropdown/AnchoredDropdown';
import { SearchSelectField } from '@/controls/dropdown/SearchSelectField';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { confirm, showFlashMessage, whileBusy } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';
import { sameId } from '@/core/sameId';
import { accepted } from '@/core/sending/accepted';
import { useAction } from '@/core/sending/useAction';
import { useStore } from '@/core/store';
import { getRandomId } from '@/core/text/format';
import { useForm } from '@/core/useForm';
import { useList } from '@/core/useList';

import { GetUserSetupDetails } from '../services';
import {
  beginToEdit,
  categoriesIn,
  choiceChecks,
  needsOf,
  noChoice,
  subCategoriesIn,
  taken,
  toSave,
  withoutNeed,
  type Choice,
  type Need,
  type NeedsForm,
} from './needs';
import { GetEmployeeTNIDetails, GetSearchTopics, PostSaveTNI } from './services';

const leftOut = '\nWhat you have picked above is not taken into the list. Do you want to save without it?';

/** What the user wants to learn next, as long as the firm asks for it. */
export function EmployeeTNIScreen({ route: { params } }: Given<'EMPLOYEE_TNI'>) {
  const { TNIId = 0, Year = '', Quarter = '' } = params ?? {};
  const lookup = useStore((state) => state.trainingLookup);
  const saved = useList(TNIId ? () => whileBusy(() => accepted(GetEmployeeTNIDetails(TNIId))) : null);
  const setup = useList(lookup.length ? null : GetUserSetupDetails, { after: saved }); // who comes from the trainings has it already
  const topics = useList(() => whileBusy(GetSearchTopics), { after: saved });
  const isThere = !saved.isLoading && !saved.failure;

  const { form, change, reset, passes, choice, value } = useForm<NeedsForm>({
    ...noChoice,
    edited: null,
    needs: needsOf(saved.rows, lookup),
  });
  const subCategories = subCategoriesIn(lookup, form.category);
  const take = () => {
    if (passes(choiceChecks)) change((now) => taken(now, TNIId, getRandomId()));
  };
  const [save, isSaving] = useAction(async () => {
    if (form.topic && !(await confirm('Confirm?', leftOut))) return;
    await accepted(PostSaveTNI(TNIId, toSave(form.needs)));
    reset();
    RootNavigation.goBack();
    showFlashMessage('Training(s) details are saved successfully');
  });

  return (
    <Screen white header_title="Trainings Needed">
      <KeyboardScroll contentContainerStyle={styles.content}>
        <Text kind="value">
          {'Add training(s) needed for the Year '}
          <Text style={styles.strong}>{Year}</Text>
          {' Quarter(s) '}
          <Text style={styles.strong}>{Quarter}</Text>.
        </Text>
        <AnchoredDropdown<Choice>
          heading="Training Category"
          options={categoriesIn(lookup)}
          onPressEmpty={setup.failure && setup.reload}
          {...extractors}
          {...choice('category')}
          inputTextStyle={!form.category.LookupId && emptyText}
          onSelectItem={(category) => {
            if (sameId(category.LookupId, form.category.LookupId)) return; // its sub-category stays
            change({ category, subCategory: noChoice.subCategory });
          }}
        />
        <AnchoredDropdown<Choice>
          heading="Training Sub-Category"
          options={subCategories}
          {...extractors}
          {...choice('subCategory')}
          inputTextStyle={!form.subCategory.LookupId && emptyText}
        />
        <SearchSelectField
          label="Topic"
          options={topics.rows}
          onPressEmpty={topics.failure && topics.reload}
          uniqueKey="LookupId"
          searchKey="LookupText"
          {...value('topic')}
        />
        <View style={styles.buttons}>
          <Button
            small
            kind="outline"
            button_title="Reset"
            onPress={() => change(noChoice)}
            buttonStyle={styles.half}
          />
          <Button
            small
            kind="outline"
            icon={form.edited ? 'pencil-simple' : 'plus'}
            button_title={form.edited ? 'Edit' : 'Add'}
            disabled={!isThere}
            onPress={take}
            buttonStyle={styles.half}
          />
        </View>
        {isThere ? (
          <View style={form.needs.length > 0 && styles.needs}>
            {form.needs.map((need) => (
              <RowBoundary key={need.key} row={need}>
                <NeedRow
                  need={need}
                  isEdited={need.key === form.edited}
                  onEdit={() => change(beginToEdit(need))}
                  onDelete={() => change((now) => withoutNeed(now, need))}
                />
              </RowBoundary>
            ))}
          </View>
        ) : (
          <EmptyList list={saved} />
        )}
      </KeyboardScroll>
      {/* Saving replaces all that was saved before, so that has to be seen first. */}
      {isThere && (
        <SelectionBar>
          <Button button_title="Save" disabled={isSaving} onPress={save} />
        </SelectionBar>
      )}
    </Screen>
  );
}

const extractors = {
  rowKeyExtractor: ({ LookupId }: Choice) => LookupId,
  rowValueExtractor: ({ LookupText }: Choice) => String(LookupText ?? ''),
};

interface NeedRowProps {
  need: Need;
  isEdited: boolean;
  onEdit: () => void;
  onDelete: () => void;
}

const NeedRow = ({ need, isEdited, onEdit, onDelete }: NeedRowProps) => (
  <>
    <View style={[styles.row, isEdited && styles.edited]}>
      <View style={styles.texts}>
        <View style={styles.path}>
          <Text kind="small" style={styles.quiet}>
            {need.TopicType}
          </Text>
          {!!need.TrainingSubCategoryText && (
            <>
              <Icon name="caret-right" size={AppConstants.ScaledPixel[14]} color={look.secondaryText} />
              <Text kind="small" style={styles.quiet}>
                {need.TrainingSubCategoryText}
              </Text>
            </>
          )}
        </View>
        <Text kind="name">{need.TopicName}</Text>
      </View>
      <IconButton
        icon="pencil-simple"
        label={`Edit ${need.TopicName}`}
        size={AppConstants.ScaledPixel[22]}
        color={AppConstants.buttonColor}
        onPress={onEdit}
      />
      <IconButton
        icon="trash"
        label={`Delete ${need.TopicName}`}
        size={AppConstants.ScaledPixel[22]}
        color={look.delete}
        onPress={onDelete}
      />
    </View>
    <DashedLine />
  </>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: 16, paddingTop: 12, gap: 10 },
  strong: { fontFamily: AppConstants.boldFont },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 2 },
  half: { flex: 1 },
  needs: { marginTop: 4, borderTopWidth: 1, borderColor: look.hairline },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 10, marginRight: -11 },
  edited: { backgroundColor: look.paleViolet },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  path: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  quiet: { color: look.secondaryText },
});
