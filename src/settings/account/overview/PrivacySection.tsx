/*
 * Builds the privacy rows of the settings screen from three toggles and a few links. Read receipts
 * and personalized suggestions each go through useServerSwitch, which loads, queues and rolls back
 * on its own. The private account toggle comes from usePrivateAccount, because it also needs a
 * confirmation and the list of follow requests. That hook's pendingCount decides, together with
 * the toggle, whether the follow requests row appears.
 */
import { getReadReceipts, setReadReceipts } from '@/chat/core/chatApi';
import { familyStrings } from '@/family/supervision/familyStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { getPersonalizedSuggestions, setPersonalizedSuggestions } from '@/settings/account/privacyApi';
import { settingsStrings } from '@/settings/account/settingsStrings';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';
import { toast } from '@/ui/toast';

import { usePrivateAccount } from './usePrivateAccount';
import { useServerSwitch } from './useServerSwitch';

export function PrivacySection() {
  const common = useStrings();
  const strings = usePack(settingsStrings);
  const family = usePack(familyStrings);
  const { toggle: privateAccount, pendingCount } = usePrivateAccount();
  // The name is the key under which the control is kept, so it must differ from that of the other
  // switches; a shared name would return the same control.
  const readReceipts = useServerSwitch('read receipts', {
    initial: true,
    load: getReadReceipts,
    save: setReadReceipts,
  });
  const personalized = useServerSwitch('personalized', {
    initial: true,
    load: getPersonalizedSuggestions,
    save: setPersonalizedSuggestions,
    // Runs only if no later flip has replaced the failed one and the server's value differs from
    // the wanted one.
    onSaveFailed: () => toast.show(common.somethingWentWrong),
  });

  // A public account with 2 pending requests still gets the requests row, labelled with "(2)"; a
  // private one with none gets the label without a number.
  return (
    <BrandSection title={common.chat}>
      <BrandRow
        icon="check-circle"
        label={strings.stReadReceipts}
        sub={strings.stReadReceiptsSub}
        toggle={readReceipts}
      />
      <BrandRow
        icon="lock"
        label={strings.pvPrivateAccount}
        sub={strings.pvPrivateSub}
        toggle={privateAccount}
      />
      <BrandRow icon="users" label={family.title} onPress={() => navigate(screens.family)} />
      {(privateAccount.value || pendingCount > 0) && (
        <BrandRow
          icon="user-plus"
          label={
            pendingCount > 0 ? `${strings.pvFollowRequests} (${pendingCount})` : strings.pvFollowRequests
          }
          onPress={() => navigate(screens.followRequests)}
        />
      )}
      <BrandRow
        icon="compass"
        label={strings.pvPersonalized}
        sub={strings.pvPersonalizedSub}
        toggle={personalized}
      />
      <BrandRow icon="crosshair" label={strings.screenshot} locked />
      <BrandRow icon="clock" label={strings.ephemeral_content} locked />
    </BrandSection>
  );
}
