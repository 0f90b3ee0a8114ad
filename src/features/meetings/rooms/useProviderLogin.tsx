import { useRef, useState } from 'react';

import AppConstants from '@/core/AppConstants';
import { log } from '@/core/log';
import { flashFailure } from '@/core/messages';
import { failure } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';

import {
  freshToken,
  getOAuth2Token,
  getZoomUserDetails,
  insertVirtualRoomAuthenticationDetails,
  isOffered,
  isRefusedLogin,
  keepZoomToken,
  readLogin,
  writeLogin,
} from './online';
import { ProviderLoginPopup } from './ProviderLoginPopup';
import type { Provider } from './providers';

interface Asked {
  provider: Provider;
  /** How many were asked before: each begins anew. */
  count: number;
  isOpen: boolean;
  isRefused: boolean;
  answer: (isLoggedIn: boolean) => void;
}

/**
 * Logs in to a provider:
 *
 *     const { askLogin, refreshLogin, loginPopup } = useProviderLogin({ showRemember: true });
 */
export function useProviderLogin({ showRemember }: { showRemember?: boolean } = {}) {
  const [asked, setAsked] = useState<Asked>();
  const zoomUser = useRef<string>(undefined);

  /** Opens the popup; resolves to whether the user has logged in. */
  const askLogin = (provider: Provider) =>
    new Promise<boolean>((answer) =>
      setAsked((last) => ({ provider, answer, count: (last?.count ?? 0) + 1, isOpen: true, isRefused: false })),
    );

  /**
   * Before a provider is asked for something: a token that has ended is replaced, without a word where that is possible.
   * Resolves with the id of the account where the provider wants to know it, and with null when the user gives up.
   */
  const refreshLogin = async (provider: Provider) => {
    if (provider.loginKey && (await freshToken(provider))) return '';
    if (!(await isOffered(provider)))
      throw failure(404, { Message: AppConstants.ApplicationMessages.noConferenceRoomConfig });
    if (!provider.loginKey) return refreshZoom();
    if (await readLogin(provider)) {
      try {
        await getOAuth2Token(provider.kind);
        return '';
      } catch (refusal) {
        if (refusal && !isRefusedLogin(refusal)) throw refusal;
      }
    }
    return (await askLogin(provider)) ? '' : null;
  };

  const refreshZoom = async () => {
    await keepZoomToken();
    const id = zoomUser.current ?? (await getZoomUserDetails()).payload?.id;
    zoomUser.current = id;
    return id ?? '';
  };

  const close = (isLoggedIn: boolean) => {
    asked?.answer(isLoggedIn);
    setAsked((last) => last && { ...last, isOpen: false });
  };

  const [logIn] = useAction(async (UserName: string, Password: string, isRemember: boolean) => {
    const { provider } = asked!;
    const saved = await readLogin(provider);
    const login = {
      userName: UserName,
      password: Password,
      UserName,
      Password,
      meetingType: provider.kind,
      isActive: 1,
      virtualRoomLoginDetailsID: (showRemember && saved?.TVirtualRoomLoginDetailsID) || null,
    };
    await writeLogin(provider, login);
    try {
      await getOAuth2Token(provider.kind);
    } catch (refusal) {
      if (refusal && !isRefusedLogin(refusal)) {
        await writeLogin(provider, saved ?? null);
        return flashFailure(refusal);
      }
      return setAsked((last) => last && { ...last, isRefused: true });
    }
    await writeLogin(provider, null);
    close(true);
    if (showRemember && isRemember) {
      await insertVirtualRoomAuthenticationDetails(login).catch((refusal) => log('The login is not saved', refusal));
    }
  });

  const loginPopup = asked && (
    <ProviderLoginPopup
      key={asked.count}
      visibilty={asked.isOpen}
      isError={asked.isRefused}
      id={asked.provider.id}
      showRemember={showRemember}
      onClick={logIn}
      onClose={() => close(false)}
    />
  );
  return { askLogin, refreshLogin, loginPopup };
}
