import { useRef, useState } from 'react';

import { RecordView } from '@/component/list/RecordView';
import { Screen } from '@/component/screen/Screen';
import { TabPages, type TabPagesHandle } from '@/component/screen/TabPages';
import { isAllowedClaim } from '@/core/access';
import { TNEClaims } from '@/core/tne/claims';
import { confirm, showAlert, showFlashMessage, whileBusy } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';
import { sameId } from '@/core/sameId';
import { accepted } from '@/core/sending/accepted';
import { failure, isUnanswered } from '@/core/sending/result';
import { useSteps } from '@/core/sending/steps';
import { useAction } from '@/core/sending/useAction';
import { useAsOpened } from '@/core/sending/useAsOpened';
import { useNote } from '@/core/sending/useSending';
import { useStore } from '@/core/store';
import { getTNEConfig } from '@/core/tne/tneConfig';
import type { UserInfo } from '@/core/types';
import { firstFault, useForm } from '@/core/useForm';
import { recordsIn, useList } from '@/core/useList';
import { getUserInfo } from '@/core/user';
import { useRecord } from '@/core/useRecord';
import { useToday } from '@/core/useToday';

import { GetEmployeeDetails, GetTravelDetails, InsertTravelRequest, SendTravelNotification } from '../services';
import type { EmployeeSearchRecord, Traveller, TravelRequestDetails, TravelRequestView } from '../types';
import { AccommodationStep } from './AccommodationStep';
import { askedIn } from './askedIn';
import { requestLookup } from './requestLookup';
import { StepButtons } from './StepButtons';
import { informationChecks, scheduleStepChecks, submissionChecks } from './stepChecks';
import { TravelInformationStep } from './TravelInformationStep';
import { newRequest, ownerFields, requestOf, requestToSend } from './travelRequest';
import { TravelScheduleStep } from './TravelScheduleStep';
import { TravelStepIndicator } from './TravelStepIndicator';

/** Asks for a journey, or changes a request, in three steps. */
export function CreateTravelRequestScreen({ route }: Given<'CREATE_TRAVEL_REQUEST'>) {
  const [user] = useState(getUserInfo); // what is typed outlives the session
  const { Travel, callBack } = route.params ?? {};
  const loaded = useRecord(async () => {
    const [self, travel] = await Promise.all([loadSelf(), Travel && loadTravel(Travel)]);
    return { self, travel };
  });
  return (
    <Screen header_title="Travel Request">
      <RecordView of={loaded}>
        {(record) => user && <TravelForm {...record} user={user} callBack={callBack} />}
      </RecordView>
    </Screen>
  );
}

/** As it is now: what was changed since it was last seen would be written over. */
async function loadTravel(seen: TravelRequestView) {
  const { payload } = await accepted(GetTravelDetails(seen.TravelRequestId, seen.EmployerId));
  return recordsIn([payload].flat())[0] ?? seen;
}

/** Of the documents only the new ones: one that is deleted in the form is gone at once. */
function writtenIn(view: TravelRequestView, opened: TravelRequestView) {
  const known = recordsIn(opened.ListTravellers).flatMap((one) => recordsIn(one.ListDocumentInfo));
  const isNew = ({ DocumentId }: (typeof known)[number]) => !known.some((one) => sameId(one.DocumentId, DocumentId));
  const withNew = (one: Traveller) => ({ ...one, ListDocumentInfo: recordsIn(one.ListDocumentInfo).filter(isNew) });
  return askedIn({ ...view, ListTravellers: recordsIn(view.ListTravellers).map(withNew) });
}

async function loadSelf() {
  const { payload } = await GetEmployeeDetails('E', -1);
  const row = Array.isArray(payload) && payload.find(Boolean);
  if (!row) throw failure(0, { Message: 'Your own details could not be loaded. Please try again.' });
  return row;
}

/** What is asked for somebody else need not be in the user's own list. */
const lost = 'The request may be stored all the same. Please look under "My Requests" before you send it again.';

interface TravelFormProps {
  user: UserInfo;
  self: EmployeeSearchRecord;
  /** The request to change. */
  travel?: TravelRequestView;
  callBack?: () => void;
}

function TravelForm({ user, self, travel, callBack }: TravelFormProps) {
  const config = useStore(getTNEConfig);
  const today = useToday();
  const [start] = useState(() => (travel ? requestOf(travel, user.EmployeeID) : newRequest(self)));
  const wasSubmitted = start.IsSubmitted;

  const mayAskForOthers = useStore((state) =>
    isAllowedClaim(state.tneClaims, TNEClaims.CNST_ADD_EXPENSEREQ_ONBEHALF_OF),
  );
  const searchesAll = useStore((state) => isAllowedClaim(state.tneClaims, TNEClaims.CNST_ALLOW_ALL_EMP_SEARCH));
  const searchType = Number(user.RoleId) === 1 || searchesAll ? 'A' : Number(user.RoleId) === 3 ? 'M' : 'E';
  const team = useList(mayAskForOthers ? () => GetEmployeeDetails(searchType, 1) : null);
  const owner = [self, ...team.rows].find(({ EmployeeId }) => sameId(EmployeeId, start.SubmittedFor));

  const [page, setPage] = useState(0);
  const pages = useRef<TabPagesHandle>(null);
  const stepBack = () => pages.current?.show(page - 1);
  const request = useForm<TravelRequestDetails>(
    { ...start, ...(owner && ownerFields(owner)) },
    { stepBack: page ? stepBack : undefined },
  );
  const { form, passes } = request;

  /** The approver may have it, though the answer got lost: it is no draft any more. */
  const [mayBeSubmitted, setMayBeSubmitted] = useState(wasSubmitted);
  const steps = useSteps('steps');
  const note = () => void (form.TravelRequestId || steps.note('request', requestLookup));
  useNote(note, form);

  const forget = () => {
    request.reset();
    steps.forget();
  };
  const complete = () => {
    callBack?.();
    forget(); // also that it has steps to go back to
    RootNavigation.goBack();
  };

  /** Resolves with the id of the request. */
  const store = async (record: TravelRequestDetails) => {
    const known = record.TravelRequestId;
    const words = record.OnBehalf === 'S' ? undefined : lost;
    const save = async (first?: { payload: number }) => {
      const body = { ...record, TravelRequestId: known || (first?.payload ?? null) };
      const saved = await accepted(InsertTravelRequest(body), words);
      if (!(saved.payload > 0)) throw failure(200, { Message: 'Error in saving travel request.' });
      return saved;
    };
    const { payload } = await steps.do('request', record, save, known ? undefined : requestLookup);
    return known || payload;
  };
  const notify = (id: number) => {
    const { isMultipleWorkFlow, uniqueTravelTypes } = config.MultipleWorkFlow;
    const own = isMultipleWorkFlow && uniqueTravelTypes.find((type) => sameId(type.id, form.TravelTypeId));
    const module = own ? own.module : 'TravelRequest';
    const send = () =>
      SendTravelNotification(wasSubmitted, id, module, form.SubmittedFor).catch((refusal) => {
        if (isUnanswered(refusal)) setMayBeSubmitted(true);
        throw refusal;
      });
    // Without an answer it is sent once more: a conflict says then that it had arrived.
    return steps.do('notice', null, send, send);
  };

  /** Looks at all steps, whichever is shown, and leads to the first one where something is wrong. */
  const isComplete = () => {
    const checks = submissionChecks(user, today);
    const step = checks.findIndex((checksOf) => firstFault(checksOf(form)));
    if (step < 0) return true;
    if (step !== page) pages.current?.show(step);
    return passes(checks[step]);
  };

  const isAsOpened = useAsOpened(travel, request.isTyped, loadTravel, writtenIn);
  const [save] = useAction(async (isSubmitted: boolean) => {
    if (isSubmitted && !isComplete()) return;
    const isFirst = isSubmitted && !wasSubmitted;
    note(); // another device may have sent the same by now
    if (isFirst && !(await confirm('Confirm ?', '\nAre you sure you want to submit this request?'))) return;
    if (!(await isAsOpened())) return;
    const id = await whileBusy(async () => {
      const stored = await store(requestToSend(form, user.EmployeeID, isSubmitted));
      if (isSubmitted) await notify(stored);
      return stored;
    });
    forget(); // the app may end before the user has read this
    if (isFirst) {
      const text = `\nTravel Request has been submitted successfully. Created request id is "${id}".`;
      return showAlert('Success', text, 'OK', undefined, undefined, complete);
    }
    showFlashMessage('Travel Request has been saved successfully.');
    complete();
  });

  const next = () => {
    if (page === 2) return save(true);
    if (passes(page ? scheduleStepChecks : informationChecks(user, today))) pages.current?.show(page + 1);
  };

  const tabBarPages = [
    {
      key: 'information',
      title: 'Travel Information',
      render: () => <TravelInformationStep {...{ request, self, today }} team={mayAskForOthers ? team : undefined} />,
    },
    { key: 'schedule', title: 'Travel Schedule', render: () => <TravelScheduleStep request={request} /> },
    { key: 'accommodation', title: 'Accommodation', render: () => <AccommodationStep request={request} /> },
  ];
  return (
    <>
      <TabPages
        ref={pages}
        pages={tabBarPages}
        onChange={setPage}
        canSwipe={false}
        bar={<TravelStepIndicator titles={tabBarPages.map(({ title }) => title)} currentPage={page} />}
      />
      <StepButtons
        step={page}
        next={page === 2 ? 'Submit' : 'Next'}
        onNext={next}
        onBack={RootNavigation.goBack}
        onSaveDraft={page === 2 && !mayBeSubmitted && (() => save(false))}
      />
    </>
  );
}
