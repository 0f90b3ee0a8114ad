import type { Dayjs } from 'dayjs';

import AppConstants from '@/core/AppConstants';

import type { Meeting, MeetingPlan } from './types';

const { GoToMeeting, MSTeam, ZoomUs } = AppConstants.VirtualRoomType;

const inUTC = (moment: Dayjs) => `${moment.toISOString().slice(0, 19)}Z`;

/** The first number in a text such as "Germany: +49 721 6059 6510\nAccess Code: 318-204-771". */
const dialNumber = (text: unknown) => /\+[^+\r\n]*/.exec(String(text ?? ''))?.[0].trim() ?? null;

const zoomSettings = {
  host_video: 'true',
  participant_video: 'true',
  cn_meeting: 'false',
  in_meeting: 'true',
  join_before_host: 'true',
  mute_upon_entry: 'false',
  watermark: 'false',
  use_pmi: 'true',
  approval_type: '0',
  registration_type: '0',
  audio: 'both',
  auto_recording: 'none',
  enforce_login: 'false',
  enforce_login_domains: '',
  alternative_hosts: '',
  global_dial_in_countries: [],
  registrants_email_notification: 'true',
};

export interface Provider {
  /** What bookings and saved logins call it. */
  kind: string;
  /** Its row in the firm's list. */
  id: number;
  name: string;
  /** In questions. */
  fullName: string;
  colour: string;
  /** Where the device keeps the token, and for as long as it is needed the login; the firm has one for all at Zoom. */
  tokenKey: string;
  loginKey?: string;
  /** Where it lists meetings; a meeting's id follows. `user` is whose they become, at Zoom. */
  meetings: string;
  newMeeting?: (user: string) => string;
  update: 'PUT' | 'PATCH';
  body: (plan: MeetingPlan) => object;
  /** What its answer tells of a meeting; nothing without an id. */
  read: (payload: any) => Partial<Meeting>;
}

const msTeams: Provider = {
  kind: MSTeam,
  id: 310,
  name: 'MS Teams',
  fullName: 'Microsoft Teams',
  colour: '#6264a7',
  tokenKey: AppConstants.STORAGE_KEYS.MSTeamToken,
  loginKey: AppConstants.STORAGE_KEYS.MSTeamDetails,
  meetings: `${AppConstants.MSTeamsBaseUrl}events`,
  update: 'PATCH',
  body: ({ subject, agenda, start, end, zone, guests }) => ({
    subject,
    body: { contentType: 'HTML', content: agenda },
    start: { dateTime: inUTC(start), timeZone: zone.Alias },
    end: { dateTime: inUTC(end), timeZone: zone.Alias },
    location: { displayName: 'MS Teams' },
    attendees: guests.map(({ EmailAddress, FullName }) => ({
      emailAddress: { address: EmailAddress, name: FullName },
      type: 'required',
    })),
    isOnlineMeeting: true,
    onlineMeetingProvider: 'teamsForBusiness',
  }),
  read: (payload) => ({ id: payload?.id, joinUrl: payload?.onlineMeeting?.joinUrl }),
};

const goToMeeting: Provider = {
  kind: GoToMeeting,
  id: 309,
  name: 'GoToMeeting',
  fullName: 'Go To Meeting',
  colour: '#0074b9',
  tokenKey: AppConstants.STORAGE_KEYS.GoToMeetingToken,
  loginKey: AppConstants.STORAGE_KEYS.GoToMeetingDetails,
  meetings: `${AppConstants.GoToMeetingBaseUrl}meetings`,
  update: 'PUT',
  body: ({ subject, start, end }) => ({
    subject,
    starttime: inUTC(start),
    endtime: inUTC(end),
    passwordrequired: false,
    conferencecallinfo: 'hybrid',
    timezonekey: '',
    meetingtype: 'scheduled',
  }),
  read: (payload) => ({
    id: payload?.[0]?.meetingid,
    joinUrl: payload?.[0]?.joinURL,
    dialNumber: dialNumber(payload?.[0]?.conferenceCallInfo),
  }),
};

const zoom: Provider = {
  kind: ZoomUs,
  id: 311,
  name: 'Zoom Us',
  fullName: 'Zoom Us',
  colour: '#0b5cff',
  tokenKey: AppConstants.STORAGE_KEYS.ZoomUsToken,
  meetings: `${AppConstants.ZoomUsBaseUrl}meetings`,
  newMeeting: (user) => `${AppConstants.ZoomUsBaseUrl}users/${encodeURIComponent(user)}/meetings`,
  update: 'PATCH',
  body: ({ subject, agenda, start, end, minutes, zone }) => ({
    topic: subject,
    type: '2',
    start_time: inUTC(start),
    duration: minutes,
    schedule_for: '',
    timezone: zone.TimezoneValue,
    agenda,
    settings: zoomSettings,
  }),
  read: (payload) => ({ id: payload?.id, joinUrl: payload?.join_url }),
};

/** Those who hold online meetings, in the order in which a booking's kind is searched for them. */
export const providers = [msTeams, goToMeeting, zoom];

export const providerOfKind = (kind: string) => providers.find((one) => one.kind === kind)!;

/** Whose online meeting belongs to a booking; nobody's for a room alone. */
export const providerOf = (MeetingType: string | null | undefined) =>
  providers.find(({ kind }) => String(MeetingType ?? '').includes(kind));
