import { flashFailure } from '@/core/messages';

/** For a list that the user waits for: why it did not come is said, and the failure goes on to the screen. */
export const orTell = <T>(asked: Promise<T>) =>
  asked.catch((failure) => {
    flashFailure(failure);
    throw failure;
  });
