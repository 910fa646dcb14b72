/*
 * Renders the section that links to the post and story settings and holds the switch for sensitive
 * content. Unlike the switches built with useServerSwitch, this one reads and writes through the
 * sensitivePref module, and its toggle object is put together inline.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { settingsStrings } from '@/settings/account/settingsStrings';
import { setShowSensitive, useShowSensitive } from '@/social/post/sensitive/sensitivePref';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';

export function SocialSection() {
  const common = useStrings();
  const strings = usePack(settingsStrings);
  // The second value locks the switch and swaps its explanatory text, so a minor sees the setting
  // but cannot change it here.
  const [showSensitive, isMinor] = useShowSensitive();

  return (
    <BrandSection title={common.fennik}>
      <BrandRow
        icon="plus-square"
        label={strings.post_setting}
        onPress={() => navigate(screens.postSettings)}
      />
      <BrandRow
        icon="plus-circle"
        label={strings.stories_setting}
        onPress={() => navigate(screens.storiesSettings)}
      />
      <BrandRow
        icon="eye-off"
        label={strings.sensSetting}
        sub={isMinor ? strings.sensSettingMinor : strings.sensSettingSub}
        toggle={{ value: showSensitive, onValueChange: setShowSensitive, disabled: isMinor }}
      />
    </BrandSection>
  );
}
