/*
 * Holds the English words for poll, slider, donation, add-yours and music stickers. `{count}`
 * marks the place of a number and must survive translation.
 */
import { definePack } from '@/i18n/definePack';

export const layerStrings = definePack({
  en: {
    seVote: 'vote',
    seVotes: 'votes',
    seSeeWho: 'See who',
    seNoAnswers: 'No answers yet',
    seAverage: 'Average',
    seSlider: 'Emoji slider',
    seDonationDefault: 'Support this fundraiser',
    seDonate: 'Donate',
    seAddYours: 'Add yours',
    seAddYoursBtn: 'Add yours',
    seParticipants: 'Participants: {count}',
    seUntitledSound: 'Corvanta sound',
  },
});
