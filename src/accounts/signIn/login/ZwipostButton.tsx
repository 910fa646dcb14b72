/*
 * Offers sign-in through Zwipost where that is enabled. A press is tracked and starts the login; a
 * failure ends in a toast.
 */
import { RoundProviderButton } from '@/accounts/signIn/providers/RoundProviderButton';
import { startZwipostLogin } from '@/accounts/zwipost/startZwipostLogin';
import { useZwipostLoginEnabled } from '@/accounts/zwipost/zwipostConfig';
import { track } from '@/config/analytics/track';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { ZwipZMark } from '@/ui/marks/ZwipZMark';
import { toast } from '@/ui/toast';

export function ZwipostButton() {
  const strings = useStrings();
  const isEnabled = useZwipostLoginEnabled();
  const start = useSubmit(
    () => {
      track('SIGNIN_ZWIPOST_LOGIN_BUTTON_CLICK');
      return startZwipostLogin();
    },
    () => toast.show(strings.entryZwipostError),
  );

  // Has to come after the hooks: React needs the same hooks called on each render, even when the
  // setting changes between two.
  if (!isEnabled) return null;
  return (
    <RoundProviderButton label="Sign in with Zwipost" onPress={start.submit}>
      <ZwipZMark size={40} />
    </RoundProviderButton>
  );
}
