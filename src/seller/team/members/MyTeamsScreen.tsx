/*
 * Loads the stores in which the signed-in member works for others and draws one card for each, or
 * an empty state when the list has no entries. MyTeamsScreen holds the load and repeats it through
 * useOnReturn, while TeamStoreCard keeps no state and works from the one record it gets. The
 * card's targets receive just the storeId, from which the team and sales screens load their own
 * data.
 */
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { StoreTeam } from '@/seller/team/StoreTeam';
import type { TeamStore } from '@/seller/team/teamRecords';
import { teamTexts } from '@/seller/team/teamTexts';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { pair } from '@/ui/buttons/pair';
import { Card } from '@/ui/Card';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { Loaded } from '@/ui/states/Loaded';
import { P } from '@/ui/theme/P';

/**
 * The role picks a label here and grants nothing: 'MANAGER' shows strings.MANAGER, and any other
 * value falls through to strings.SELLER. What the member may do is worked out later from the
 * myRole that the team's own answer carries.
 */
function TeamStoreCard({ store: { storeId, name, avatar, role } }: { store: TeamStore }) {
  const strings = usePack(teamTexts);
  return (
    <Card>
      <ListRow
        chevron
        title={name}
        titleStyle={styles.name}
        value={role === 'MANAGER' ? strings.MANAGER : strings.SELLER}
        leading={
          <UIImage
            source={{ uri: avatar }}
            hideImageDefault
            styleEmptyImage={[styles.picture, styles.noPicture]}
            style={styles.picture}
          />
        }
        onPress={() => navigate(screens.classicHair, { storeId })}
      />
      <View style={[pair.row, styles.buttons]}>
        <BrandButton
          small
          variant="secondary"
          title={strings.team}
          onPress={() => navigate(screens.storeTeam, { storeId })}
          style={pair.half}
        />
        <BrandButton
          small
          variant="secondary"
          title={strings.sales}
          onPress={() => navigate(screens.storeSales, { storeId })}
          style={pair.half}
        />
      </View>
    </Card>
  );
}

/** The stores in which the member works for others. */
export function MyTeamsScreen() {
  const strings = usePack(teamTexts);
  // The key names no store, because the answer covers all of the member's stores at once.
  const stores = useLoad(['my-teams'], StoreTeam.mine);
  // Leaving a team happens on another screen, which then goes back, so without this reload the
  // store just left would still have its card here.
  useOnReturn(useIsWatched(), stores.reload);

  return (
    <BrandScreen title={strings.myTeams} contentStyle={styles.content}>
      <Loaded source={stores}>
        {(list) =>
          list.length === 0 ? (
            <EmptyState icon="users" title={strings.noTeams} />
          ) : (
            list.map((store) => <TeamStoreCard key={store.storeId} store={store} />)
          )
        }
      </Loaded>
    </BrandScreen>
  );
}

/**
 * styles.picture gives the photo and its empty form the same size, so titles stay in line whether
 * or not a store has a picture.
 */
const styles = StyleSheet.create({
  content: { gap: 14 },
  name: { textTransform: 'uppercase' },
  picture: { width: 48, height: 48, borderRadius: 12 },
  noPicture: { backgroundColor: P.yellow },
  buttons: { marginTop: 10 },
});
