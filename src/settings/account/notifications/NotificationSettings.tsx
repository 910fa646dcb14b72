import { isEqual } from 'es-toolkit';
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { createAccountStore } from '@/lib/createAccountStore';
import { createLatest } from '@/lib/createLatest';
import { createQueue } from '@/lib/createQueue';
import { useLoad } from '@/lib/useLoad';
import { settingsStrings } from '@/settings/account/settingsStrings';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { toast } from '@/ui/toast';

import {
  askNotificationPrefs,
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

/** A tap may still be on its way when the screen is opened again. */
const inTurn = createAccountStore(createQueue);

export function NotificationSettings() {
  const common = useStrings();
  const strings = usePack(settingsStrings);
  const { data, update, reload } = useLoad(['notification-prefs'], () => inTurn.get()(loadNotificationPrefs));
  const prefs = data ?? {};

  const [latest] = useState(createLatest);

  /** A tap that comes while an earlier one is being saved counts too. */
  async function save(patch: NotificationPrefs) {
    const signal = latest.begin();
    update((now) => ({ ...now, ...patch }));
    try {
      const saved = await inTurn.get()(() => saveNotificationPrefs(patch));
      if (saved && !signal.aborted) update(() => saved);
    } catch {
      // Another tap may have been refused meanwhile, so what was shown before this one says little.
      const held = await askNotificationPrefs().catch(() => undefined);
      const hasArrived = held && isEqual(held, { ...held, ...patch });
      if (!hasArrived) toast.show(common.somethingWentWrong);
      if (!signal.aborted) update(() => held ?? prefs);
      // It may have been saved all the same, which shows once the line is back.
      if (!held) void reload();
    }
  }

  function switchRow(value: boolean, patch: NotificationPrefs) {
    const flip = () => void save(patch);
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
