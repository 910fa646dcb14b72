/*
 * Builds four catalogue pages from one component, each exported page fixing the group of
 * placements it shows. CataloguePage looks the group up, lists its topics as cards and ends with a
 * note about the previews. A card whose placement names a screen navigates there when pressed.
 */
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';

import { AD_PLACEMENT_GROUPS, type AdPlacement } from './AD_PLACEMENT_GROUPS';
import { fixedStrings } from './fixedStrings';
import { olderStrings } from './olderStrings';

/** The places for ads in one part of the app. */
function CataloguePage({ group }: { group: keyof typeof AD_PLACEMENT_GROUPS }) {
  const { ADSManager } = usePack(olderStrings);
  const { previewNote } = usePack(fixedStrings);
  const { headerTital, topics } = AD_PLACEMENT_GROUPS[group];
  return (
    <BrandScreen eyebrow={ADSManager} title={headerTital} contentStyle={styles.content}>
      {topics.map((topic) => (
        <PlacementCard key={topic.id} placement={topic} />
      ))}
      <Typography variant="caption">{previewNote}</Typography>
    </BrandScreen>
  );
}

/**
 * Without a screen the expression gives undefined, so Card receives no press handler. With one,
 * the arrow function puts off navigating until the press.
 */
function PlacementCard({ placement: { title, description, screen } }: { placement: AdPlacement }) {
  return (
    <Card onPress={screen && (() => navigate(screen))} style={styles.card}>
      <Typography variant="strong">{title}</Typography>
      <View style={styles.row}>
        <Typography style={styles.text}>{description}</Typography>
        <Icon name="chevron-right" size={20} />
      </View>
    </Card>
  );
}

/**
 * The group is checked against the keys of AD_PLACEMENT_GROUPS, so a key renamed there stops
 * compiling here.
 */
export const AdsHomePage = () => <CataloguePage group="HomepageData" />;
export const AdsMessagePage = () => <CataloguePage group="Messages" />;
export const AdsFennikPage = () => <CataloguePage group="Fennik" />;
export const AdsZibboPage = () => <CataloguePage group="ZibboData" />;

/**
 * The description takes the width the icon leaves and wraps within it.
 */
const styles = StyleSheet.create({
  content: { gap: 12 },
  card: { gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1 },
});
