/*
 * Holds the table of sticker actions and filters it for the sheet's search. One search text
 * decides three things: which action tiles stay, whether the time and weather section shows, and
 * which labels remain.
 */
import type { StringsOf } from '@/i18n/definePack';
import { matcherFor } from '@/lib/matcherFor';
import { TEXT_STICKERS } from '@/social/stories/layers/textTables';
import type { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import type { IconName } from '@/ui/icons/Icon';

type Strings = StringsOf<typeof stickerStrings>;

/**
 * The order here is the order of the tiles. `words` are search terms besides the translated label.
 * `as const` keeps the keys as literals for the type below, while `satisfies` checks that each
 * label and icon exists.
 */
const STICKER_ACTIONS = [
  { key: 'location', label: 'seLocation', icon: 'map-pin', words: 'location place venue map' },
  { key: 'mention', label: 'seMention', icon: 'at-sign', words: 'mention tag people friend @' },
  { key: 'music', label: 'seMusic', icon: 'music', words: 'music song sound' },
  { key: 'spotify', label: 'seSpotify', icon: 'headphones', words: 'spotify music song' },
  { key: 'gif', label: 'seGif', icon: 'film', words: 'gif animated' },
  { key: 'photo', label: 'sePhoto', icon: 'image', words: 'photo picture image gallery' },
  { key: 'addYours', label: 'seAddYours', icon: 'camera', words: 'add yours chain theme' },
  { key: 'poll', label: 'sePoll', icon: 'bar-chart-2', words: 'poll vote question' },
  { key: 'slider', label: 'seSlider', icon: 'sliders', words: 'emoji slider rate' },
  { key: 'hashtag', label: 'seHashtag', icon: 'hash', words: 'hashtag topic #' },
  { key: 'link', label: 'seLink', icon: 'link', words: 'link url website' },
  { key: 'donation', label: 'seDonation', icon: 'heart', words: 'donation donate fundraiser charity' },
] as const satisfies { key: string; label: keyof Strings; icon: IconName; words: string }[];

/**
 * A new row in the table extends this type by itself. The last three keys have no row, since they
 * belong to the time and weather cells.
 */
export type StickerAction = (typeof STICKER_ACTIONS)[number]['key'] | 'clock' | 'weather' | 'date';

/**
 * The search text must contain one of these, not the other way round: "clocks" matches, but "clo"
 * does not. Shortened entries such as "orolog" cover longer forms.
 */
const TIME_WORDS = ['ora', 'time', 'clock', 'orolog', 'meteo', 'weather', 'temp', 'data', 'date'];

/**
 * The single test for both hiding and locking, so the two always concern the same tiles.
 */
export const isLinkAction = (key: StickerAction) => key === 'link' || key === 'donation';

/** What the sheet shows for a search. The emoji are never filtered. */
export function searchStickers(input: string, strings: Strings, linksHidden = false) {
  // Lower case, like the time words it is compared with. A search of spaces alone counts as empty
  // and shows the time section.
  const query = input.trim().toLowerCase();
  const fits = matcherFor(input);
  return {
    actions: STICKER_ACTIONS.filter(({ key }) => !(linksHidden && isLinkAction(key))).filter(
      ({ words, label }) => fits(words, strings[label]),
    ),
    showsTime: query === '' || TIME_WORDS.some((word) => query.includes(word)),
    labels: TEXT_STICKERS.filter((label) => fits(label)),
  };
}
