/*
 * Holds the texts of the assets and market screens. Some are looked up by section or movement
 * kind, so those keys must match the code.
 */
import { definePack } from '@/i18n/definePack';

export const coinMarketStrings = definePack({
  en: {
    yourAssets: 'Your assets',
    title_noItem: 'No assets yet',
    title_need_something: 'Need more? Add funds to your balance.',
    payin: 'Pay in',
    payout: 'Pay out',
    swap: 'Swap',
    change: 'Change',
    Price: 'Price',
    balance: 'Balance',
    value: 'Value',
    chart: 'Chart',
    activity: 'Activity',
    currency: 'About currency',
    video: 'Video',
    noVideo: 'No video yet',
  },
});
