import type { ImageSourcePropType } from 'react-native';

import { allows, hasMenu } from '@/core/access';
import { Routes, type RouteName } from '@/core/routes';
import type { StoreState } from '@/core/store';

export interface HomeTile {
  title: string;
  subTitle: string;
  image: ImageSourcePropType;
  screen: RouteName;
}

interface Rule extends HomeTile {
  /** Of the firm's configuration; without one, whoever has location tracking sees the tile. */
  option?: string;
  /** One of these has to be in the user's menu, if any are given. */
  menus?: string[];
}

const rules: Rule[] = [
  {
    title: 'Team',
    subTitle: 'Employee Search',
    image: require('@/images/home/team.png'),
    screen: Routes.Team,
    option: 'Team',
  },
  {
    title: 'Leave Plan',
    subTitle: 'Leave Charts',
    image: require('@/images/home/leaves.png'),
    screen: Routes.LeavesCharts,
    option: 'Leaves',
    menus: ['Leave &amp; Attendance'],
  },
  {
    title: 'News',
    subTitle: 'News & Events',
    image: require('@/images/home/news.png'),
    screen: Routes.News,
    option: 'News',
  },
  {
    title: 'Holiday',
    subTitle: 'Holiday List',
    image: require('@/images/home/holiday.png'),
    screen: Routes.HolidayCalendar,
    option: 'Holiday',
  },
  {
    title: 'Attendance',
    subTitle: 'Check Attendance',
    image: require('@/images/home/attendance.png'),
    screen: Routes.Attendance,
    option: 'Attendance',
    menus: ['Leave &amp; Attendance'],
  },
  {
    title: 'Conference',
    subTitle: 'Room Booking',
    image: require('@/images/home/conference.png'),
    screen: Routes.ConferenceBooking,
    option: 'Conference',
    menus: ['Conference Room Booking'],
  },
  {
    title: 'LMS',
    subTitle: 'Find Your Trainings',
    image: require('@/images/home/training.png'),
    screen: Routes.Training,
    option: 'Training',
    menus: ['LMS', 'Training'],
  },
  {
    title: 'Travel',
    subTitle: 'Travel Request',
    image: require('@/images/home/travel.png'),
    screen: Routes.Travel,
    option: 'Travel',
    menus: ['Travel Request'],
  },
  {
    title: 'Expenses',
    subTitle: 'Reimbursement',
    image: require('@/images/home/expense.png'),
    screen: Routes.Expense,
    option: 'Expenses',
    menus: ['Expense Request'],
  },
  {
    title: 'Recruitment',
    subTitle: 'Hiring Process',
    image: require('@/images/home/recruitment.png'),
    screen: Routes.RecruitmentDashboard,
    option: 'Recruitment',
    menus: ['Recruitment'],
  },
  {
    title: 'Helpdesk',
    subTitle: 'Self Service',
    image: require('@/images/home/helpdesk.png'),
    screen: Routes.HRHelpservice,
    option: 'Helpdesk',
    menus: ['Employee Self Service'],
  },
  {
    title: 'Documents',
    subTitle: 'HR Documents',
    image: require('@/images/home/documents.png'),
    screen: Routes.Documents,
    option: 'Documents',
  },
  {
    title: 'Geo Tracking',
    subTitle: 'Track your location',
    image: require('@/images/home/map.png'),
    screen: Routes.GeoLocation,
  },
  {
    title: 'Survey',
    subTitle: 'Take Survey',
    image: require('@/images/home/survey.png'),
    screen: Routes.Survey,
    option: 'Survey',
    menus: ['Survey'],
  },
  {
    title: 'Separation',
    subTitle: 'Separation Details',
    image: require('@/images/home/separation.png'),
    screen: Routes.Separation,
    option: 'Separation',
    menus: ['Separation'],
  },
];

/** What the firm offers to this user. */
export const allowedTiles = (state: StoreState, shouldTrackLocation: boolean): HomeTile[] =>
  rules.filter(({ option, menus }) => {
    if (!option) return shouldTrackLocation;
    return allows(option, state) && (!menus || menus.some((menu) => hasMenu(menu, state)));
  });
