import type { Given } from '@/core/routes';

import { RequisitionFormScreen } from './form/RequisitionFormScreen';
import { RRSView } from './RRSView';

/** One requisition: to read in the mode "vw", in all others to fill in. */
export function CreateRRSScreen({ route }: Given<'CREATE_RRS'>) {
  const { mode = '', rrsId = '' } = route.params ?? {};
  if (mode.toLowerCase() === 'vw') return <RRSView rrsId={rrsId} />;
  return <RequisitionFormScreen params={route.params} />;
}
