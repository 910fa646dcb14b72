/*
 * Lays out the menu page: the profile row, a season banner, a first section of general rows, then
 * the money, explore and account sections and the app version. The page reads the current user and
 * whether they are a seller, and uses that for the profile, mode and admin rows. The three
 * sections imported from beside it get no props and read what they need through their own hooks,
 * so a change in one leaves this page alone.
 */
import { getName } from '@/core/format/names';
import { enterBuyerMode, enterSellerMode } from '@/core/store/switchSide';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useIsSeller } from '@/core/store/useIsSeller';
import { isCorvantaAdmin } from '@/core/user/isCorvantaAdmin';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { deviceInfo } from '@/platform/deviceInfo';
import { SeasonGameBanner } from '@/rewards/season/SeasonGameBanner';
import { Avatar } from '@/ui/images/Avatar';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { StyleSheet, Text } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';
import { ListRow } from '@/ui/rows/ListRow';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { P } from '@/ui/theme/P';

import { AccountSection } from './AccountSection';
import { ExploreSection } from './ExploreSection';
import { menuStrings } from './menuStrings';
import { MoneySection } from './MoneySection';

export function MenuPage() {
  const common = useStrings();
  const strings = usePack(menuStrings);
  // There may be no user, so avatarUrl is read with `?.`.
  const user = useCurrentUser();
  // The mode row names the side to switch to, not the current one: a seller sees the buyerMode
  // label, and the press calls enterBuyerMode. Label and handler each test this flag, so they must
  // be changed together.
  const isSeller = useIsSeller();
  // The space to leave for the bottom tab bar, so that the version line at the end can be scrolled
  // clear of it.
  const paddingBottom = useBottomTabBarClearance();

  // The admin row is rendered just for users who pass isCorvantaAdmin. That governs what is
  // displayed and not what is permitted: the search behind it can still be refused with a 403, for
  // which AdminResults has its own text.
  return (
    <BrandScreen
      eyebrow={strings.eyebrow}
      title={strings.title}
      contentStyle={[styles.content, { paddingBottom }]}
    >
      <ListRow
        chevron
        leading={<Avatar uri={user?.avatarUrl} size={56} />}
        title={getName(user)}
        subtitle={strings.editProfile}
        titleStyle={styles.name}
        onPress={() => navigate(screens.editProfile)}
      />
      <SeasonGameBanner />
      <BrandSection style={styles.firstSection}>
        <BrandRow icon="settings" label={common.settings} onPress={() => navigate(screens.Settings)} />
        <BrandRow
          icon="shopping-bag"
          label={isSeller ? strings.buyerMode : strings.sellerMode}
          onPress={isSeller ? enterBuyerMode : enterSellerMode}
        />
        <BrandRow
          icon="help-circle"
          label={strings.helpAndSupport}
          onPress={() => navigate(screens.Helpcenter)}
        />
        {isCorvantaAdmin(user) && (
          <BrandRow icon="shield" label={strings.userLookup} onPress={() => navigate(screens.admin)} />
        )}
      </BrandSection>
      <MoneySection />
      <ExploreSection />
      <AccountSection />
      <Text style={styles.version}>
        {fill(strings.version, { version: deviceInfo.version, build: deviceInfo.buildNumber })}
      </Text>
    </BrandScreen>
  );
}

/**
 * The bottom padding is missing from `content` because it is known only at run time; it is added
 * in contentStyle above. hairlineWidth is the thinnest line the device can draw.
 */
const styles = StyleSheet.create({
  content: { paddingTop: 4, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: P.line },
  name: { fontSize: 18, lineHeight: 26 },
  firstSection: { marginTop: 4 },
  version: { marginBottom: 16, textAlign: 'center', fontSize: 11, color: P.mute },
});
