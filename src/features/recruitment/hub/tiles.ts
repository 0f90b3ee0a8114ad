import type { ImageSourcePropType } from 'react-native';

import { hasMenu } from '@/core/access';
import { Routes } from '@/core/routes';
import type { StoreState } from '@/core/store';

import { getInterviewCounts, getRRSCounts, getShortListCounts } from './services';
import type { CountField } from './types';

export interface RecruitmentTile {
  /** Also the name under which the firm's configuration has it. */
  title: string;
  image: ImageSourcePropType;
  /** One of these has to be in the user's menu. */
  menus: string[];
  screen:
    | typeof Routes.CandidateReferral
    | typeof Routes.CandidateDashboard
    | typeof Routes.ShortlistingDashboard
    | typeof Routes.RRSDashboard
    | typeof Routes.InterviewDashboard;
  counts?: { load: typeof getRRSCounts; field: CountField };
  /** Whether a new one can be made from here. */
  canCreate?: boolean;
}

export const tiles: RecruitmentTile[] = [
  {
    title: 'Candidate Referral',
    image: require('@/images/home/recruitment.png'),
    menus: ['View Job Postings', 'Candidate Referral'],
    screen: Routes.CandidateReferral,
  },
  {
    title: 'Candidate Dashboard',
    image: require('@/images/recruitment/candidates.png'),
    menus: ['Candidate Dashboard'],
    screen: Routes.CandidateDashboard,
  },
  {
    title: 'Shortlisting Dashboard',
    image: require('@/images/recruitment/shortlisting.png'),
    menus: ['Shortlisting Dashboard'],
    screen: Routes.ShortlistingDashboard,
    counts: { load: getShortListCounts, field: 'CandidateCount' },
  },
  {
    title: 'RRS Dashboard',
    image: require('@/images/recruitment/requisitions.png'),
    menus: ['RRS Dashboard'],
    screen: Routes.RRSDashboard,
    counts: { load: getRRSCounts, field: 'RrsCount' },
    canCreate: true,
  },
  {
    title: 'Interview Dashboard',
    image: require('@/images/recruitment/interviews.png'),
    menus: ['Interview Dashboard'],
    screen: Routes.InterviewDashboard,
    counts: { load: getInterviewCounts, field: 'InterviewCount' },
  },
];

/** What the firm and the role let this user see; shortlisting is not in the firms' configurations. */
export function allowedTiles(state: Pick<StoreState, 'userConfig' | 'menuOptions'>) {
  const options = [...(state.userConfig?.RecruitmentScreen?.AllowedOptions ?? []), 'Shortlisting Dashboard'];
  return tiles.filter(({ title, menus }) => options.includes(title) && menus.some((name) => hasMenu(name, state)));
}

/** What a list is opened with from one of the counts. */
export function filterOf(description: string) {
  const text = description.toLowerCase();
  if (text.includes('pending')) return 'Pending';
  if (text.includes('in process')) return 'inprocess';
  return /\ball\b/.test(text) ? '' : description; // not "Allocated"
}

export const shownCount = (count: number) => (count > 999 ? '999+' : String(count));
