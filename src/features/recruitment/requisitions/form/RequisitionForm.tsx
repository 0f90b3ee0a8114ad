import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { SelectionBar } from '@/component/list/SelectionBar';
import { KeyboardScroll, type KeyboardScrollHandle } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import { getBuLabel } from '@/core/access';
import AppConstants from '@/core/AppConstants';
import { confirm, showAlert, showFlashMessage, whileBusy } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { sameId } from '@/core/sameId';
import { statusOf } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useAsOpened } from '@/core/sending/useAsOpened';
import { useNote, useSending } from '@/core/sending/useSending';
import { useStore } from '@/core/store';
import type { Id, UserInfo } from '@/core/types';
import { useForm } from '@/core/useForm';
import { useKept } from '@/core/useKept';

import { cell } from '../../cells';
import { GetRRSDetailsById } from '../services';
import { copySupportDocument } from '../supportDocument';
import type { RRSDetailRow } from '../types';
import { AssessmentAreas } from './AssessmentAreas';
import { saveChecks, submitChecks } from './checks';
import { CopyQuestion } from './CopyQuestion';
import type { Start } from './load';
import { newRequisition, recordOf, type Mode, type Requisition } from './requisition';
import { RequisitionFields } from './RequisitionFields';
import { createSaving } from './saving';
import { useDemandedSkills } from './useDemandedSkills';
import { useWayBack } from './useWayBack';

interface RequisitionFormProps {
  user: UserInfo;
  openedIn: Mode;
  start: Start;
  /** Whether the form stands in the place of one for another organisation. */
  isOther: boolean;
  onBack?: (hasChanged: boolean) => void;
  onSelectOrganization: (employerId: Id) => void;
}

/** Both answers send the update, so that nothing but a press on one of them is an answer. */
const askForOthers = () =>
  new Promise<'Y' | 'N'>((resolve) => {
    const question = 'Would you like to update the modified details in the remaining RRS?';
    const answer = (childUpdate: 'Y' | 'N') => () => resolve(childUpdate);
    showAlert('Confirmation', question, 'Yes', 'No', undefined, answer('Y'), answer('N'));
  });

const loadRow = async ({ RRSId }: RRSDetailRow) => (await GetRRSDetailsById(RRSId)).payload?.[0];
/** Approvers and recruiters go on with it meanwhile. */
const contentOf = ({ RRSStatus, Recruiters, RecruiterName, RRSassignedToName, ...content }: RRSDetailRow) => content;

export function RequisitionForm({
  user,
  openedIn,
  start,
  isOther,
  onBack,
  onSelectOrganization,
}: RequisitionFormProps) {
  const { lists, skillLists, row } = start;
  const businessUnit = useStore(getBuLabel);
  /** What begins anew has nothing to do with the requisition that was opened. */
  const [fresh, setFresh] = useKept<Requisition | undefined>('fresh', undefined);
  const [resets, setResets] = useState(0);
  const mode = fresh ? '' : openedIn;
  const given = fresh ?? start.given;

  const [saving, begin, startSaving] = useSending('saving', createSaving);
  const [isBegun, setBegun] = useState(saving.hasBegun);
  const way = useWayBack(onBack, isBegun);

  const request = useForm<Requisition>(given, { name: 'requisition', asksToLeave: !way.isDone });
  const { form, change, passes } = request;
  const [followTitle, isAwaitingSkills, askForSkills] = useDemandedSkills(request, given, start);
  const isNew = mode === '' || mode === 'c';
  // The list may be long: it is looked at when the form opens, and once its last required field is typed in.
  useNote(() => isNew && saving.note(form.employerId), form.technology);
  const [asksForDocument, setAsksForDocument] = useState(openedIn === 'c');
  const [copiesDocument, setCopiesDocument] = useState(true);
  const document = (!fresh && copiesDocument && row?.RRSApprovedDocPath) || '';

  const isAsOpened = useAsOpened(isNew ? undefined : row, request.isTyped, loadRow, contentOf);
  const [store, isStoring] = useAction(async (isSubmission: boolean) => {
    const rules = { mode, config: lists.config, businessUnit };
    const checks = isSubmission ? submitChecks(rules) : saveChecks(businessUnit);
    const late = isSubmission ? await askForSkills() : undefined;
    if (!passes((now) => checks({ ...now, ...late?.(now) }))) return;
    const rRSStatus = !isSubmission ? 'Pending' : mode === 'seu' ? 'Update' : 'Submitted';
    const childUpdate = rRSStatus === 'Update' ? await askForOthers() : 'N';
    if (!(await isAsOpened())) return;

    await begin();
    const press = { mode, rRSStatus, childUpdate, workflowid: lists.workflowId, lists } as const;
    const send = async () => {
      const notes = await saving.unsentNote(form);
      change({ notes });
      // With its source's path, a copy would change whenever the source gets another document.
      const isCopied = mode === 'c' && document && !form.uploadedFile;
      const uploadedFile = isCopied ? await copySupportDocument(row!) : form.uploadedFile;
      const sent = { ...form, notes, uploadedFile, rRSApprovedDocPath: mode === 'c' ? '' : document };
      const isNewBudget = form.maxCTCInput && form.maxCTCInput !== given.maxCTCInput;
      const maxCTC = isNewBudget ? await saving.encrypted(form.maxCTCInput) : undefined;
      return saving.store(recordOf(sent, given, { ...press, maxCTC }), sent, mode);
    };
    const told = await whileBusy(send)
      .catch((refusal) => {
        if (statusOf(refusal) === 409) onBack?.(true); // somebody else was quicker: the list shows it
        throw refusal;
      })
      .finally(() => setBegun(saving.hasBegun()));
    startSaving();
    told.forEach(showFlashMessage);
    way.end();
  });

  const scroll = useRef<KeyboardScrollHandle>(null);
  const startAnew = () => {
    scroll.current?.scrollTo({ y: 0 });
    request.reset();
    setFresh(newRequisition(user, form.employerId));
    setResets(resets + 1);
    startSaving();
    setBegun(false);
  };
  const pickOrganization = async (employerId: Id) => {
    if (sameId(employerId, form.employerId)) return;
    const lossy = '\nDo you want to work for another organisation? What you have entered will be lost.';
    if (request.isTyped && !(await confirm('Quorvane', lossy))) return;
    request.reset();
    onSelectOrganization(employerId);
  };
  const [openNotes] = useAction(async () => {
    const notes = await saving.unsentNote(form);
    change({ notes });
    await begin();
    RootNavigation.navigate(Routes.RRSNotes, {
      objRequest: { rRSId: cell(form.rRSId) },
      unsent: { read: () => notes, write: (text) => change({ notes: text }), sendOnce: saving.noteOnce },
    });
  });

  const isUpdate = mode === 'seu';
  const disabled = isStoring || way.isDone || isAwaitingSkills;
  return (
    <Screen
      white
      header_title="Create RRS"
      rightIcon={isUpdate ? 'chat-circle-dots' : null}
      rightLabel="Notes"
      onPressRight={openNotes}
    >
      <KeyboardScroll ref={scroll}>
        <RequisitionFields
          {...{ request, mode, lists, row, businessUnit, document, isBegun }}
          isEmptied={!!fresh || isOther}
          mayPickOrganization={user.IsGlobalAccess === 'Y'}
          onSelectOrganization={pickOrganization}
          onPickTitle={followTitle}
        />
        <View style={styles.areas}>
          <AssessmentAreas
            key={resets} // closes the sections
            lists={skillLists}
            rows={form.skills}
            fault={request.value('skills').fault}
            onChange={(next) => change(({ skills }) => ({ skills: next(skills) }))}
          />
          {!isUpdate && <Button small kind="plain" button_title="Reset" disabled={disabled} onPress={startAnew} />}
        </View>
      </KeyboardScroll>
      <SelectionBar>
        <View style={styles.buttons}>
          {!isUpdate && (
            <Button
              kind="outline"
              button_title="Save"
              disabled={disabled}
              onPress={() => store(false)}
              buttonStyle={styles.button}
            />
          )}
          <Button
            button_title={isUpdate ? 'Update' : 'Submit'}
            disabled={disabled}
            onPress={() => store(true)}
            buttonStyle={styles.button}
          />
        </View>
      </SelectionBar>
      <CopyQuestion visible={asksForDocument} onClose={() => setAsksForDocument(false)} onAnswer={setCopiesDocument} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  areas: { flexGrow: 1, padding: 16, gap: 12, backgroundColor: AppConstants.backgroundColor },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
