import AppConstants from '@/core/AppConstants';
import { log } from '@/core/log';
import { waitingWork } from '@/core/waitingWork';
import { GetNotificationCount } from '@/features/approvals/services';

import type { HomeStore } from './homeState';
import { getPunchTimeDetails } from './services';
import { catchUp } from './tracking/tracker';

/** Keeps the numbers on the home screen fresh: at once, and then every minute until it is stopped. */
export function createRefresh(home: HomeStore) {
  let timer: ReturnType<typeof setInterval> | undefined;
  let running: Promise<void> | undefined;

  const refresh = () => {
    void home.get().attendance?.catchUp();
    running ??= refreshAll(home).finally(() => {
      running = undefined;
    });
  };
  const stop = () => clearInterval(timer);
  return {
    start() {
      stop();
      refresh();
      timer = setInterval(refresh, AppConstants.NotificationCountRefreshDuration);
    },
    stop,
  };
}

async function refreshAll(home: HomeStore) {
  for (const step of [showHours, countWaitingWork, catchUp]) {
    await step(home).catch((error) => log('The home screen was not refreshed', error));
  }
}

async function showHours(home: HomeStore) {
  const { payload } = await getPunchTimeDetails();
  home.set({ daysWorksHrs: hours(payload?.ActualWorkHours), weekWorkHrs: hours(payload?.CurrentWeekHours) });
}

const hours = (text = '') => (!text || text.toUpperCase() === 'NA' ? '00:00' : text);

async function countWaitingWork(home: HomeStore) {
  const { payload } = await GetNotificationCount();
  if (!Array.isArray(payload)) return;
  home.set({ notificationCount: waitingWork(payload, AppConstants.ValidNotificationDesc).length });
}
