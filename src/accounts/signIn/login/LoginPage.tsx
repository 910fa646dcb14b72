/*
 * Draws the sign-in page, which serves both an ordinary sign-in and the adding of a further
 * account. `useLoginForm` owns the entries and the submit, and the scaffold, the email field and
 * the main button share its `sending`. The provider buttons take a separate path, through
 * `loginFlow`. An add-account request changes the way out: the back actions then call
 * `cancelAddAccount`, as does an extra cancel button.
 */
import { useEffect } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAddAccountRequest } from '@/accounts/saved/addAccountMode';
import { cancelAddAccount } from '@/accounts/saved/startAddAccount';
import { backOrWelcome } from '@/accounts/signIn/form/backOrWelcome';
import { EmailField } from '@/accounts/signIn/form/EmailField';
import { ProviderButtons } from '@/accounts/signIn/providers/ProviderButtons';
import { ScreenLoader } from '@/components/ScreenLoader';
import { useTrackView } from '@/config/analytics/useTrackView';
import { sectionTag } from '@/config/buildSwitches';
import { getFCMToken } from '@/core/push/getFCMToken';
import { hideLoader } from '@/core/store/slices/loaderSlice';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useStrings } from '@/i18n/useStrings';
import { screens } from '@/navigation/screens';
import { useBackButton } from '@/navigation/useBackButton';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { StyleSheet } from '@/ui/primitives';
import { AuthScaffold } from '@/ui/screen/AuthScaffold';
import { P } from '@/ui/theme/P';

import { loginFlow } from './loginFlow';
import { useLoginForm } from './useLoginForm';
import { ZwipostButton } from './ZwipostButton';

export function LoginPage() {
  const strings = useStrings();
  const insets = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  // Null means that no account is being added; anything else switches the page to add-account
  // mode.
  const isAddingAccount = useAddAccountRequest() !== null;
  const form = useLoginForm();
  // The phone's back button and the scaffold's share this one function, so the two cannot lead to
  // different places.
  const leave = isAddingAccount ? cancelAddAccount : backOrWelcome;

  useBackButton(leave);
  useTrackView('SIGNIN_PAGE_INIT');
  useEffect(() => {
    // Takes down, on entry, a loader that may still be on from before.
    dispatch(hideLoader());
    // The first read registers the phone, which would otherwise hold up a provider's sheet.
    void getFCMToken();
  }, [dispatch]);

  // When the typed address is the review one, the password field appears and the main button reads
  // SIGN IN; otherwise the same button sends a link. The cancel button is positioned absolutely
  // and comes after the scaffold, so it lies on top of it.
  return (
    <>
      <AuthScaffold
        tag={sectionTag('OWNED BY YOU')}
        headline={strings.entryContinue}
        subhead="We'll email you a magic link — no passwords."
        sending={form.sending}
        onBackPress={leave}
      >
        <EmailField
          label={strings.entryEmailLabel}
          value={form.email}
          onChangeText={form.setEmail}
          onSubmit={form.sending.submit}
        />
        {form.isReview && (
          <BrandInput
            label={strings.entryPasswordLabel}
            placeholder={strings.entryPasswordLabel}
            value={form.password}
            onChangeText={form.setPassword}
            onSubmitEditing={() => form.sending.submit()}
            secureTextEntry
            autoCapitalize="none"
            autoCorrect={false}
          />
        )}
        <BrandPrimaryButton
          title={form.isReview ? 'SIGN IN' : strings.entrySendMagicLink}
          loading={form.sending.busy}
          onPress={form.sending.submit}
        />
        <ProviderButtons
          flow={loginFlow}
          appleLabel={strings.entryContinueWithApple}
          dividerLabel={strings.entryOrContinueWith}
        >
          <ZwipostButton />
        </ProviderButtons>
      </AuthScaffold>
      {isAddingAccount && (
        <TextButton
          title={strings.acctCancel}
          color={P.white}
          onPress={cancelAddAccount}
          style={[styles.cancel, { top: insets.top + 10 }]}
        />
      )}
      <ScreenLoader screen={screens.login} />
    </>
  );
}

/**
 * `end` instead of `right` keeps the button on the trailing side in right-to-left layouts. Its
 * `top` is added at render, because it depends on the safe-area inset.
 */
const styles = StyleSheet.create({
  cancel: { position: 'absolute', end: 20 },
});
