/*
 * Opens the older ads manager with a welcome text and a grid of four coloured tiles, each leading
 * to the catalogue of one part of the app. The tiles come from a table, and a press hands the
 * tile's screen to navigate. Below them, a row leads to the contact form.
 */
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { olderStrings } from './olderStrings';

/**
 * The title is a key of olderStrings, not the text itself, and doubles as the React key, so it has
 * to be unique. The icon and title are drawn in white on the colour, so a new tile needs a colour
 * dark enough to read them on. Tiles fill the grid in this order, two to a row.
 */
const TILES = [
  { title: 'homepage', icon: 'home', colour: '#8E1B1B', screen: screens.AdsHomepage },
  { title: 'message', icon: 'message-circle', colour: '#9A6A00', screen: screens.MessagePage },
  { title: 'fennik', icon: 'users', colour: '#5B2A86', screen: screens.AdsFennikPage },
  { title: 'zibbo', icon: 'shopping-bag', colour: '#1F6F43', screen: screens.AdsZibboPage },
] as const;

/** Shows a would-be advertiser where ads can appear. */
export function AdsManager() {
  const strings = usePack(olderStrings);
  return (
    <BrandScreen title={strings.ADSManager} contentStyle={styles.content}>
      <Typography center variant="heading">
        {strings.addwelocme}
      </Typography>
      <Typography center>{strings.sposner}</Typography>
      <View style={styles.grid}>
        {TILES.map(({ title, icon, colour, screen }) => (
          <Touchable
            key={title}
            onPress={() => navigate(screen)}
            style={[styles.tile, { backgroundColor: colour }]}
          >
            <Icon name={icon} size={40} color={P.white} />
            <Typography center variant="heading" numberOfLines={2} style={styles.tileTitle}>
              {strings[title]}
            </Typography>
          </Touchable>
        ))}
      </View>
      <Typography center>{strings.customizedplan}</Typography>
      <ListRow
        chevron
        title={strings.specificneeds}
        leading={<Icon name="headphones" size={24} />}
        onPress={() => navigate(screens.AddGetInTouch)}
      />
      <ListRow title={strings.specificneeds} leading={<Icon name="more-horizontal" size={24} />} />
    </BrandScreen>
  );
}

/**
 * Two tiles at 48% leave 4% of the row, which space-between puts in the middle, so the grid sets a
 * gap for rows only. The fixed height keeps the tiles equal whether a title takes one line or two.
 */
const styles = StyleSheet.create({
  content: { gap: 12 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  tile: {
    width: '48%',
    height: 130,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 16,
  },
  tileTitle: { color: P.white },
});
