/*
 * A card with the number of profile views and of those this week; pressing it opens the viewers
 * screen. It draws nothing until stats is there, so the caller can pass the data of a load as it
 * stands.
 */
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { perksStrings } from './perksStrings';

interface Props {
  stats: { profileViews: number; viewsThisWeek: number } | undefined;
}

/**
 * Nested in the line's own Typography, so that the number alone gets the semi-bold font and still
 * flows with the text around it.
 */
const Count = ({ children }: { children: number }) => (
  <Typography style={styles.count}>{children}</Typography>
);

/** How often the own profile was seen. It leads to those who looked at it. */
export function Insights({ stats }: Props) {
  const strings = usePack(perksStrings);
  // Tests for the object and not for its counts, so a profile with 0 views still gets its card.
  if (!stats) return null;
  return (
    <Card onPress={() => navigate(screens.corvinViewers)} style={styles.card}>
      <Icon name="bar-chart-2" size={20} color={P.info} />
      <View style={styles.texts}>
        <Typography variant="strong">{strings.statsTitle}</Typography>
        <Typography>
          {strings.views}: <Count>{stats.profileViews}</Count> · <Count>{stats.viewsThisWeek}</Count>{' '}
          {strings.thisWeek}
        </Typography>
      </View>
      <Icon name="chevron-right" size={20} color={P.mute} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  count: { fontFamily: fonts.PoppinsSemiBold },
});
