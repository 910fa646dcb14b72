/*
 * Holds the labels of the emoji panel, where each key except `search` is also the key of a tab.
 */
import { definePack } from '@/i18n/definePack';

export const emojiStrings = definePack({
  en: {
    search: 'Search emoji',
    recent: 'Recently used',
    smileys_emotion: 'Smileys',
    people_body: 'People',
    animals_nature: 'Animals and nature',
    food_drink: 'Food and drink',
    travel_places: 'Travel and places',
    activities: 'Activities',
    objects: 'Objects',
    symbols: 'Symbols',
    flags: 'Flags',
  },
});
