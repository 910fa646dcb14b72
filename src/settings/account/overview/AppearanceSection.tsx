/*
 * Offers three themes and applies the chosen one after the member has confirmed it. The marked
 * option is local state that changes only after the confirmation, so cancelling leaves the old one
 * marked.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { confirmAlert } from '@/platform/confirmAlert';
import { ChoiceSection } from '@/settings/account/ChoiceSection';
import { settingsStrings } from '@/settings/account/settingsStrings';
import { setThemePref } from '@/ui/theme/setThemePref';
import { getThemePref, type ThemePref } from '@/ui/theme/themePref';

export function AppearanceSection() {
  const common = useStrings();
  const strings = usePack(settingsStrings);
  // The function is passed and not called, so that React reads the preference when the section
  // mounts and not on each render.
  const [theme, setTheme] = useState(getThemePref);

  async function chooseTheme(chosen: ThemePref) {
    // Choosing the marked theme again opens no dialog.
    if (chosen === theme) return;
    const isConfirmed = await confirmAlert({
      title: strings.stChangeTitle,
      message: strings.stChangeBody,
      cancelText: common.cancel,
      confirmText: common.apply,
    });
    if (!isConfirmed) return;
    // Marked first, so that the choice shows without waiting for setThemePref.
    setTheme(chosen);
    await setThemePref(chosen);
  }

  return (
    <ChoiceSection<ThemePref>
      title={strings.stAppearance}
      hint={strings.stAutoHint}
      options={[
        { value: 'pink', label: strings.stLight },
        { value: 'dark', label: strings.stDarkBlue },
        { value: 'system', label: strings.stAuto },
      ]}
      value={theme}
      onChange={(chosen) => void chooseTheme(chosen)}
    />
  );
}
