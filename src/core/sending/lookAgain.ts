import AppConstants from '../AppConstants';
import { startLoad, whileBusy } from '../messages';
import { wait } from '../wait';
import { statusOf } from './result';

const longest = 10_000;

/** What is there now, before somebody decides on it or writes over it; nothing when nobody can tell soon. */
export const lookAgain = <Found>(load: () => Promise<Found>) =>
  // The load itself covers nothing: nobody has to wait for it to the end.
  whileBusy(() => Promise.race([startLoad(load, true), wait(longest).then(() => undefined)])).catch((failure) => {
    if (statusOf(failure) === AppConstants.ErrorCodes.tokenExpire) throw failure; // nothing goes on without the user
    return undefined;
  });
