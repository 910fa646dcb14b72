import { useState } from 'react';

import { getUserAction } from '@/accounts/session/profileActions';
import { requestWithLoader } from '@/accounts/session/requestWithLoader';
import { logoutAction } from '@/accounts/session/signOutActions';
import { track } from '@/config/analytics/track';
import { Auth } from '@/core/api/Auth';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { getStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { toast } from '@/ui/toast';

import { enterAppOrCompleteProfile } from './afterSignIn';
import { askApple } from './askApple';
import { askGoogle } from './askGoogle';
import type { Provider, ProviderFlow } from './ProviderFlow';

const ASK = { apple: askApple, google: askGoogle };

/** `onDeactivated` asks whether to bring the account back; a yes calls `onReactiveAccount`, and a no `onDeclined`. */
export function useProviderSignIn(flow: ProviderFlow, onDeactivated: () => void) {
  const dispatch = useAppDispatch();
  const [deactivated, setDeactivated] = useState<Provider>();

  const start = useSubmit(async (provider: Provider) => {
    track(flow.events[provider].pressed);
    const proof = await ASK[provider](flow);
    if (!proof) return;

    await dispatch(
      proof.signIn((status) => {
        if (status !== 'removed') return void flow.onSignedIn(provider);
        track(flow.events[provider].deactivated);
        setDeactivated(provider);
        onDeactivated();
      }),
    );
  });

  const reactivation = useSubmit(async () => {
    track(flow.events.reactivate);
    const { failure } = await dispatch(requestWithLoader(flow.screen, Auth.reactiveAccount));
    if (failure || !deactivated) return;

    track(flow.events[deactivated].reactivated);
    // The sign-in has left a session. Google's proof is good for one only, so it cannot be sent again.
    await dispatch(
      getUserAction(() => {
        toast.show(getStrings().loginSuccess, toast.LONG);
        void enterAppOrCompleteProfile();
      }),
    );
  });

  // The sign-in has left a session, which may have taken the place of another account's.
  const decline = useSubmit(() => dispatch(logoutAction()));

  return {
    signInWith: start.submit,
    onReactiveAccount: reactivation.submit,
    onDeclined: decline.submit,
  };
}
