import type { Firm } from './state';

const folders = {
  BaseURL: 'WebAPI',
  NodeURL: 'node',
  TrainingURL: 'training',
  ConferenceURL: 'conference',
  TravelAndExpenseURL: 'travel',
  TasklaneURL: 'tasklane',
  SurveyURL: 'survey',
  RasURL: 'ras',
};

type ServiceName = keyof typeof folders;

export const serviceNames = Object.keys(folders) as ServiceName[];
export const isOfFirm = (service: string): service is ServiceName => service in folders;

/** Where a service of a firm lies. */
export function servicePath(firm: Firm, service: ServiceName) {
  const shared = firm.sharesNode && ['ConferenceURL', 'TasklaneURL', 'SurveyURL'].includes(service);
  return `${firm.root}/${folders[shared ? 'NodeURL' : service]}/api/`;
}
