/*
 * Puts the ride service into a tab of another screen. While the service is switched on, a header
 * with the tagline and a chip to the member's rides stands above the form body; otherwise a
 * coming-soon view takes the whole tab. Either view gets the host's `bottomInset`, which is 0 by
 * default.
 */
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { corvXStrings } from '@/services/rides/corvXStrings';
import { useCorvXEnabled } from '@/services/switcher/serviceSwitches';
import { Chip } from '@/ui/buttons/Chip';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { CorvXComingSoon } from './CorvXComingSoon';
import { CorvXHomeBody } from './CorvXHomeBody';

function CorvXTabHeader() {
  const strings = usePack(corvXStrings);
  return (
    <View style={styles.header}>
      <View style={styles.texts}>
        <Typography variant="eyebrow" color="redText">
          CorvX
        </Typography>
        <Typography variant="caption" numberOfLines={1}>
          {strings.tagline}
        </Typography>
      </View>
      <Chip icon="file-text" label={strings.myRides} onPress={() => navigate(screens.corvXRides)} />
    </View>
  );
}

/** Rides inside another screen. */
export function CorvXTab({ bottomInset = 0 }: { bottomInset?: number }) {
  // Header and body mount past this return, so none of their hooks run while the switch is off,
  // and turning it off unmounts a form that is open.
  if (!useCorvXEnabled()) return <CorvXComingSoon bottomInset={bottomInset} />;
  return (
    <View style={styles.tab}>
      <CorvXTabHeader />
      <CorvXHomeBody bottomInset={bottomInset} />
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 6 },
  texts: { flex: 1 },
});
