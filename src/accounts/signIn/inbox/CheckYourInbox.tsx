/*
 * Shows where the magic link went and lets the member ask for another once the wait is over. The
 * route supplies the address, the first resend time and a referral code. After that, each
 * successful resend hands its new time to `countTo`, which starts the countdown over. While
 * seconds remain, the button is disabled and carries the count.
 */
import { requestMagicLink } from '@/accounts/magicLink/requestMagicLink';
import { CaptionAction } from '@/accounts/signIn/form/CaptionAction';
import { LinkRecipient } from '@/accounts/signIn/form/LinkRecipient';
import { reportLinkNotSent } from '@/accounts/signIn/form/reportLinkNotSent';
import { ScreenLoader } from '@/components/ScreenLoader';
import { track } from '@/config/analytics/track';
import { useTrackView } from '@/config/analytics/useTrackView';
import { sectionTag } from '@/config/buildSwitches';
import { getPendingRefCode } from '@/core/referral/pendingRefCode';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { AuthScaffold } from '@/ui/screen/AuthScaffold';
import { toast } from '@/ui/toast';

import { useSecondsUntil } from './useSecondsUntil';

export function CheckYourInbox() {
  const strings = useStrings();
  const { email, resendAvailableAt, ref: firstRefCode } = useRouteParams(screens.checkInbox);
  const { secondsLeft, countTo } = useSecondsUntil(resendAvailableAt);
  useTrackView('MAGIC_LINK_INBOX_VIEW', { email });

  const resend = useSubmit(
    async () => {
      track('MAGIC_LINK_RESEND_CLICK', { email });
      // The pending code is read again at each press; the one that came with the route is used
      // only when that read gives null or undefined.
      const result = await requestMagicLink({ email, ref: (await getPendingRefCode()) ?? firstRefCode });
      track('MAGIC_LINK_RESEND_SUCCESS', { email });
      toast.show(strings.entrySent);
      // The server's answer sets the next wait. A failed request never gets here, so the count
      // stays at 0 and the button can be pressed again.
      countTo(result.resendAvailableAt);
    },
    (error) => reportLinkNotSent('MAGIC_LINK_RESEND_FAILED', error, { email }),
  );

  return (
    <>
      <AuthScaffold
        tag={sectionTag('CHECK YOUR INBOX')}
        headline="WE EMAILED YOU"
        subhead="Tap the magic link to sign in."
      >
        <LinkRecipient caption={strings.entryMagicLinkSentTo} email={email} />
        <BrandPrimaryButton
          title={secondsLeft > 0 ? `RESEND IN ${secondsLeft}s` : 'RESEND'}
          disabled={secondsLeft > 0}
          loading={resend.busy}
          onPress={resend.submit}
        />
        <CaptionAction action={strings.entryUseDifferentEmail} onPress={goBack} />
      </AuthScaffold>
      <ScreenLoader screen={screens.login} />
    </>
  );
}
