/*
 * Offers everything that can be put on a story in one searchable sheet. The outer component sets
 * up the sheet and passes the choices on, and the inner one keeps the search text and draws what
 * searchStickers leaves of them. Each press goes straight to a callback, and nothing chosen is
 * remembered here.
 */
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import { SearchInput } from '@/ui/list/SearchInput';
import type { OverlayProps } from '@/ui/overlays/Overlay';
import { Sheet } from '@/ui/overlays/Sheet';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { ActionTile } from './ActionTile';
import { LabelsAndEmoji, type LabelsAndEmojiProps } from './LabelsAndEmoji';
import { isLinkAction, searchStickers } from './stickerCatalogue';
import { TimeAndWeather, type TimeAndWeatherProps } from './TimeAndWeather';

interface ChoicesProps extends TimeAndWeatherProps, LabelsAndEmojiProps {
  /** Link and donation show a lock. A tap still reports them, so that the editor can explain. */
  linksLocked?: boolean;
  /**
   * Removes the link and donation tiles altogether, so `linksLocked` has nothing left to mark.
   */
  linksHidden?: boolean;
}

/** Reports what was chosen. The editor makes the layer and hides the sheet. */
export function StickerSheet({ visible, onClose, onHidden, ...choices }: ChoicesProps & OverlayProps) {
  const strings = usePack(stickerStrings);
  const insets = useSafeAreaInsets();
  // The sheet's own scrolling is off because the choices bring a ScrollView, above which the
  // search field stays in place. The padding adds 12 to the safe area, so an inset of 34 gives 46.
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      onHidden={onHidden}
      label={strings.seStickersEmoji}
      scroll={false}
      height="80%"
      style={{ paddingBottom: insets.bottom + 12 }}
    >
      <Choices {...choices} />
    </Sheet>
  );
}

/**
 * `time` gathers the remaining props: the clock, the date, the weather and `onAction`. The action
 * tiles report through that same `onAction`, so the caller gets all these keys in one place.
 */
function Choices({ linksLocked = false, linksHidden, onLabel, onEmoji, ...time }: ChoicesProps) {
  const strings = usePack(stickerStrings);
  const [input, setInput] = useState('');
  // The strings go along so that a search also matches the translated names. The result is worked
  // out anew on each render and needs no state of its own.
  const { actions, showsTime, labels } = searchStickers(input, strings, linksHidden);

  // The time section goes with its heading when a search does not ask for it. The last heading
  // stays even when no label matches, because the emoji below it are always there.
  return (
    <>
      <SearchInput
        placeholder={strings.seSearchStickers}
        value={input}
        onChangeText={setInput}
        style={styles.search}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.tiles}>
          {actions.map(({ key, icon, label }) => (
            <ActionTile
              key={key}
              icon={icon}
              name={strings[label]}
              isLocked={linksLocked && isLinkAction(key)}
              onPress={() => time.onAction(key)}
            />
          ))}
        </View>
        {showsTime && (
          <>
            <Typography role="heading" variant="eyebrow" style={styles.heading}>
              {strings.seTimeWeather}
            </Typography>
            <TimeAndWeather {...time} />
          </>
        )}
        <Typography role="heading" variant="eyebrow" style={styles.heading}>
          {strings.seStickersEmoji}
        </Typography>
        <LabelsAndEmoji labels={labels} onLabel={onLabel} onEmoji={onEmoji} />
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: 16, marginBottom: 12 },
  content: { paddingHorizontal: 16 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  heading: { marginTop: 20, marginBottom: 10 },
});
