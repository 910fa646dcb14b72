import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { settingsStrings } from '@/settings/account/settingsStrings';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { toast } from '@/ui/toast';

import {
  isMuted,
  isWanted,
  kindToggled,
  loadNotificationPrefs,
  muteToggled,
  type NotificationPrefs,
  saveNotificationPrefs,
} from './notificationPrefs';

const EVENT_ROWS = [
  ['postCreate', 'userMadeAPost'],
  ['postComment', 'userCommentedOnYourPost'],
  ['postLike', 'userLikedYourPost'],
  ['commentReply', 'userRepliedYourComment'],
  ['postTag', 'userMentionedYou'],
  ['postShare', 'userSharedYourPost'],
] as const;

export function NotificationSettings() {
  const common = useStrings();
  const strings = usePack(settingsStrings);
  const { data, update } = useLoad(['notification-prefs'], loadNotificationPrefs);
  const prefs = data ?? {};

  const { submit: save } = useSubmit(
    async (patch: NotificationPrefs) => {
      update(() => ({ ...prefs, ...patch }));
      const saved = await saveNotificationPrefs(patch);
      if (saved) update(() => saved);
    },
    () => {
      update(() => prefs);
      toast.show(common.somethingWentWrong);
    },
  );

  function switchRow(value: boolean, patch: NotificationPrefs) {
    const flip = () => save(patch);
    return { onPress: data && flip, toggle: { value, onValueChange: flip, disabled: !data } };
  }

  return (
    <BrandScreen title={strings.notificationP}>
      <BrandSection title={common.fennik}>
        <BrandRow
          label={strings.muteAllFennikNotifications}
          {...switchRow(isMuted(prefs), muteToggled(prefs))}
        />
        {EVENT_ROWS.map(([kind, label]) => (
          <BrandRow
            key={kind}
            label={strings[label]}
            {...switchRow(isWanted(prefs, kind), kindToggled(prefs, kind))}
          />
        ))}
      </BrandSection>
    </BrandScreen>
  );
}
