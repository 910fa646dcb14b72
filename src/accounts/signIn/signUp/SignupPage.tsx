/*
 * Lays out the sign-up page: email, invite, terms and the button for a magic link, then the
 * buttons for Apple and Google. The state lives in useSignupForm and is handed down to the fields.
 * Both ways of joining use the same invite text, once through the form's submit and once through
 * signupFlow. The loader stands beside the scaffold and belongs to the same screen name that the
 * flow gives to the provider code.
 */
import { backOrWelcome } from '@/accounts/signIn/form/backOrWelcome';
import { EmailField } from '@/accounts/signIn/form/EmailField';
import { ProviderButtons } from '@/accounts/signIn/providers/ProviderButtons';
import { ScreenLoader } from '@/components/ScreenLoader';
import { useTrackView } from '@/config/analytics/useTrackView';
import { cryptoWord, sectionTag } from '@/config/buildSwitches';
import { useStrings } from '@/i18n/useStrings';
import { screens } from '@/navigation/screens';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { AuthScaffold } from '@/ui/screen/AuthScaffold';

import { InviteField } from './InviteField';
import { signupFlow } from './signupFlow';
import { TermsRow } from './TermsRow';
import { useSignupForm } from './useSignupForm';

export function SignupPage() {
  const strings = useStrings();
  // Email and consent are checked on submit; the button is not disabled for them, so that a press
  // can tell the member what is missing.
  const form = useSignupForm();
  useTrackView('SIGNUP_PAGE_INIT');

  // The flow is built again on each render, so a provider button sends the invite text as it
  // stands now and not as it was when the page opened.
  return (
    <>
      <AuthScaffold
        tag={sectionTag('JOIN')}
        headline={cryptoWord('JOIN $vCVQ', 'JOIN CORVANTA')}
        subhead="One email — that's it."
        sending={form.sending}
        onBackPress={backOrWelcome}
      >
        <EmailField label={strings.entryEmailLabel} value={form.email} onChangeText={form.setEmail} />
        <InviteField value={form.inviteText} onChangeText={form.setInviteText} />
        <TermsRow accepted={form.acceptsTerms} onChange={form.setAcceptsTerms} />
        <BrandPrimaryButton
          title={strings.entrySendMagicLink}
          loading={form.sending.busy}
          onPress={form.sending.submit}
        />
        <ProviderButtons
          flow={signupFlow(form.inviteText)}
          appleLabel={strings.entryJoinWithApple}
          dividerLabel={strings.entryOrJoinWith}
        />
      </AuthScaffold>
      <ScreenLoader screen={screens.signup} />
    </>
  );
}
