/*
 * Asks a member whose session has expired to sign in again, and chooses the main button by whether
 * the route carries an email. With one, the press goes through useSubmit to sendLink, whose result
 * becomes the parameters of the inbox screen, while a failure goes to reportLinkNotSent. Without
 * one, the button opens login, as the caption below it does in both cases.
 */
import { requestMagicLink } from '@/accounts/magicLink/requestMagicLink';
import { backOrWelcome } from '@/accounts/signIn/form/backOrWelcome';
import { CaptionAction } from '@/accounts/signIn/form/CaptionAction';
import { LinkRecipient } from '@/accounts/signIn/form/LinkRecipient';
import { reportLinkNotSent } from '@/accounts/signIn/form/reportLinkNotSent';
import { track } from '@/config/analytics/track';
import { useTrackView } from '@/config/analytics/useTrackView';
import { sectionTag } from '@/config/buildSwitches';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { navigate, replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { AuthScaffold } from '@/ui/screen/AuthScaffold';

/**
 * Takes the place of this screen instead of stacking on it, so going back from login does not
 * return here.
 */
const openLogin = () => replace(screens.login);

/**
 * A rejected request skips the second event and reaches onError. The email is returned with the
 * resend time because the result is handed on whole.
 */
async function sendLink(email: string) {
  track('SESSION_EXPIRED_RELINK_CLICK');
  const { resendAvailableAt } = await requestMagicLink({ email });
  track('SESSION_EXPIRED_RELINK_SENT');
  return { email, resendAvailableAt };
}

export function SessionExpired() {
  const strings = useStrings();
  const { email } = useRouteParams(screens.sessionExpired);
  const link = useSubmit(sendLink, {
    onError: (error) => reportLinkNotSent('SESSION_EXPIRED_RELINK_FAILED', error),
    // Not for whoever has gone on to sign in as somebody else.
    onDone: (sent) => navigate(screens.checkInbox, sent),
  });
  // An empty email counts as none here, just as in the choice of button below.
  useTrackView('SESSION_EXPIRED_VIEW', { hasEmail: Boolean(email) }, email);

  return (
    <AuthScaffold
      tag={sectionTag('SESSION EXPIRED')}
      headline="SIGN IN AGAIN"
      subhead="Your session expired. Nothing was lost — your group, your balance and your invites are all still there."
      onBackPress={backOrWelcome}
    >
      <LinkRecipient caption="WE'LL SEND A NEW LINK TO" email={email} />
      {email ? (
        <BrandPrimaryButton
          title="SEND ME A NEW LINK"
          loading={link.busy}
          onPress={() => link.submit(email)}
        />
      ) : (
        <BrandPrimaryButton title="SIGN IN" onPress={openLogin} />
      )}
      <CaptionAction action={strings.entryUseDifferentEmail} onPress={openLogin} />
    </AuthScaffold>
  );
}
