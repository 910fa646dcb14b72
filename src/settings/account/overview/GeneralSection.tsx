/*
 * Lists the general settings as rows. Most of them open another part of the app, one is locked and
 * has no action, and the last two are switches for analytics and ad consent. The switches keep no
 * state here: each shows the value from its hook and hands the opposite back to it.
 */
import { CorvAiIcon } from '@/ai/embed/CorvAiIcon';
import { openCorvAi } from '@/ai/embed/openCorvAi';
import { adTexts, useAdConsent } from '@/config/ads/adConsent';
import { useAnalyticsEnabled } from '@/config/analytics/analyticsSwitch';
import { useFeature } from '@/config/appConfigStore';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { settingsStrings } from '@/settings/account/settingsStrings';
import { openSocialAccounts } from '@/social/import/socialRoutes';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';

export function GeneralSection() {
  const common = useStrings();
  const strings = usePack(settingsStrings);
  // These texts depend on the language and come from the ad configuration, not from the settings
  // pack. Reading the language through a hook renders them again when it changes.
  const ads = adTexts(useLanguage());
  // Both features are read up here and not beside their rows, because hooks must run in the same
  // order on every render, whether a row shows or not.
  const hasAssistant = useFeature('corvAI');
  const hasImport = useFeature('socialImport');
  const [analyticsOn, setAnalyticsOn] = useAnalyticsEnabled();
  const [adConsent, setAdConsent] = useAdConsent();
  // Serves the row and its switch alike, so a tap on either does the same. It goes by the value of
  // this render and takes no argument: with analyticsOn true it sets false.
  const flipAnalytics = () => setAnalyticsOn(!analyticsOn);
  // Nothing here waits for the setter; the switch moves when adConsent itself changes.
  const flipAdConsent = () => void setAdConsent(!adConsent);

  // A feature that is off yields false, which React renders as nothing: ten rows with both
  // features on, eight with both off.
  return (
    <BrandSection title={strings.General}>
      {hasAssistant && (
        <BrandRow
          iconNode={<CorvAiIcon size={22} />}
          label={common.caiAsk}
          sub={strings.caiMenuSub}
          onPress={() => openCorvAi()}
        />
      )}
      <BrandRow icon="mail" label={strings.change_email} onPress={() => navigate(screens.editEmail)} />
      <BrandRow
        icon="bell"
        label={strings.notificationP}
        onPress={() => navigate(screens.NotificationPreferences)}
      />
      <BrandRow icon="user-x" label={strings.blockedUser} onPress={() => navigate(screens.blockedUser)} />
      {hasImport && (
        <BrandRow
          icon="at-sign"
          label={strings.simAccounts}
          sub={strings.simAccountsSub}
          onPress={openSocialAccounts}
        />
      )}
      <BrandRow icon="globe" label={strings.change_region} onPress={() => navigate(screens.changeRegion)} />
      <BrandRow icon="type" label={common.language} onPress={() => navigate(screens.appLanguage)} />
      <BrandRow icon="shield" label={strings.security_devices} locked />
      <BrandRow
        icon="bar-chart-2"
        label={strings.analyticsToggle}
        sub={strings.analyticsToggleDesc}
        onPress={flipAnalytics}
        toggle={{ value: analyticsOn, onValueChange: flipAnalytics }}
      />
      <BrandRow
        icon="target"
        label={ads.toggle}
        sub={ads.toggleDesc}
        onPress={flipAdConsent}
        toggle={{ value: adConsent, onValueChange: flipAdConsent }}
      />
    </BrandSection>
  );
}
