import { useState } from 'react';

import { EmptyList } from '@/component/list/EmptyList';
import { Screen } from '@/component/screen/Screen';
import type { Given } from '@/core/routes';
import type { UserInfo } from '@/core/types';
import { useRecord } from '@/core/useRecord';
import { useKept } from '@/core/useKept';
import { getUserInfo } from '@/core/user';

import { loadForm } from './load';
import { RequisitionForm } from './RequisitionForm';
import type { Mode } from './requisition';

type Params = Given<'CREATE_RRS'>['route']['params'];

/** Asks for new people, changes such a request, or copies it. */
export function RequisitionFormScreen({ params }: { params: Params }) {
  const [user] = useState(getUserInfo); // what is typed outlives the session
  return user && <LoadedForm user={user} params={params} />;
}

function LoadedForm({ user, params }: { user: UserInfo; params: Params }) {
  const [first] = useState({
    mode: (params?.mode ?? '').toLowerCase() as Mode,
    employerId: params?.employerId || user.Employerid,
    isOther: false,
  });
  const [{ mode, employerId, isOther }, setOpened] = useKept('opened', first);
  const of = `${mode} ${employerId}`;
  const start = useRecord(() => loadForm(user, mode, params?.rrsId, employerId), { of });
  if (!start.record) {
    return (
      <Screen white header_title="Create RRS">
        <EmptyList list={start} />
      </Screen>
    );
  }
  return (
    <RequisitionForm
      key={of}
      user={user}
      openedIn={mode}
      start={start.record}
      isOther={isOther}
      onBack={params?.onBack}
      onSelectOrganization={(id) => setOpened({ mode: '', employerId: id, isOther: true })}
    />
  );
}
