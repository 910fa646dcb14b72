/*
 * Draws the quick buttons of one's own profile in a wrapping row. Three of them lead to their
 * screens from the start, whether or not anything has loaded. The company and store buttons depend
 * on the services and appear when the caller passes them in.
 */
import type { ProfileRelations } from '@/family/relations/ProfileRelations';
import type { ProfileServices } from '@/family/services/OfferedService';
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { StyleSheet, View } from '@/ui/primitives';

import { fixedStrings } from './fixedStrings';
import { openStoreForm } from './openStoreForm';
import { QuickBtn } from './QuickBtn';

interface Props {
  /**
   * Both props are undefined until the data is there, and the badge then falls back to 0 in
   * QuickBtn.
   */
  relations?: ProfileRelations;
  services?: ProfileServices;
}

/** The quick buttons of one's own profile. What depends on an answer joins them with it. */
export function OwnExtras({ relations, services }: Props) {
  const strings = usePack(fixedStrings);
  // Held in a constant so that the check below still narrows it inside the press handler, which
  // reads company.id later.
  const company = services?.company;

  return (
    <View style={styles.buttons}>
      <QuickBtn
        icon="star"
        label={strings.fans}
        onPress={() => navigate(screens.corvantaFans, { tab: 'creator' })}
      />
      <QuickBtn
        icon="users"
        label={strings.family}
        badge={relations?.incoming.length}
        onPress={() => navigate(screens.editRelations)}
      />
      <QuickBtn icon="briefcase" label={strings.services} onPress={() => navigate(screens.editServices)} />
      {company && (
        <QuickBtn
          icon="home"
          label={strings.company}
          onPress={() => navigate(screens.corvinCompany, { companyId: company.id })}
        />
      )}
      {services?.canOpenStore && (
        <QuickBtn icon="shopping-bag" label={strings.store} onPress={openStoreForm} />
      )}
    </View>
  );
}

/**
 * Five buttons of at least 62 with gaps of 18 need 5 × 62 + 4 × 18 = 382 across, so a narrower row
 * wraps.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 18, paddingVertical: 4 },
});
