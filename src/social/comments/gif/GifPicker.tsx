/*
 * A sheet for finding a GIF or sticker: a search field on top, the matching grid below. What is
 * typed is trimmed and delayed before it becomes the query, which drives both the line above the
 * grid and the grid itself. An empty query shows what is trending. Picking passes the item on
 * together with the tab it came from and does not close the sheet.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { commentStrings } from '@/social/comments/commentStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { SearchInput } from '@/ui/list/SearchInput';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { GifItem, GifKind } from './gifApi';
import { GifGrid } from './GifGrid';

/**
 * How long typing must rest before a search is sent, so that not every letter costs a request.
 */
const TYPING_PAUSE_MS = 350;
/** Leaves the grid about 420 points. */
const SHEET_HEIGHT = 620;

interface Props {
  visible: boolean;
  onClose: () => void;
  /** The picker stays open until its caller hides it. */
  onPick: (item: GifItem, kind: GifKind) => void;
  /** Opens on stickers, with a tab for GIFs. */
  stickers?: boolean;
}

/**
 * `visible` goes to the sheet alone; the search state lives in `Catalogue`, inside the sheet.
 */
export function GifPicker({ visible, ...props }: Props) {
  return (
    <Sheet visible={visible} onClose={props.onClose} label="GIF" scroll={false} height={SHEET_HEIGHT}>
      <Catalogue {...props} />
    </Sheet>
  );
}

/**
 * Holds the chosen tab and the typed text. Without `stickers` there are no tabs, just a heading,
 * and the kind stays on GIFs.
 */
function Catalogue({ onClose, onPick, stickers }: Omit<Props, 'visible'>) {
  const common = useStrings();
  const strings = usePack(commentStrings);
  // `stickers` sets the first tab only; a later change of the prop does not move it. The kind is
  // also the key of the grid, so a switch of tabs mounts a new grid, scrolled to its start, while
  // the typed text stays and is searched for in the other kind.
  const [kind, setKind] = useState<GifKind>(stickers ? 'stickers' : 'gifs');
  const [typed, setTyped] = useState('');
  const settled = useDebouncedValue(typed.trim(), TYPING_PAUSE_MS);
  // Clearing the field takes effect at once. After "cat" is deleted, the delayed value is still
  // "cat" for 350 ms, but the empty typed text wins and trending returns immediately. In the other
  // direction, trending stays until the pause is over.
  const query = typed.trim() && settled;
  // `as const` keeps the values as the literals of `GifKind`, which `setKind` needs; as plain
  // strings they would not fit its type.
  const tabs = [
    { value: 'stickers', label: strings.chatStickers },
    { value: 'gifs', label: 'GIF' },
  ] as const;

  return (
    <>
      <View style={styles.head}>
        <View style={styles.titleLine}>
          {stickers ? (
            <BrandSegmented options={tabs} value={kind} onChange={setKind} />
          ) : (
            <Typography role="heading" variant="title">
              GIF
            </Typography>
          )}
          <IconButton icon="x" label={common.close} color={P.mute} onPress={() => onClose()} />
        </View>
        <SearchInput
          value={typed}
          onChangeText={setTyped}
          autoCorrect={false}
          placeholder={kind === 'stickers' ? strings.chatSearchStickers : strings.gifSearch}
        />
        <Typography variant="eyebrow" numberOfLines={1}>
          {query ? `${strings.gifResultsFor} "${query}"` : strings.gifTrending}
        </Typography>
      </View>
      <GifGrid key={kind} kind={kind} query={query} onPick={(item) => onPick(item, kind)} />
      <Typography variant="caption" center style={styles.credit}>
        Powered by GIPHY
      </Typography>
    </>
  );
}

const styles = StyleSheet.create({
  head: { gap: 8, paddingHorizontal: 16, paddingBottom: 4 },
  titleLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  credit: { paddingTop: 8 },
});
