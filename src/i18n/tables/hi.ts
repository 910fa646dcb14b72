/*
 * Joins the Hindi tables into one flat object, which the main pack loads when a text is first
 * wanted in Hindi. Members who use another language never make the pack run it.
 */
import { accounts } from './hi/accounts';
import { balance } from './hi/balance';
import { chat } from './hi/chat';
import { checkout } from './hi/checkout';
import { common } from './hi/common';
import { compose } from './hi/compose';
import { feed } from './hi/feed';
import { market } from './hi/market';
import { media } from './hi/media';
import { notifications } from './hi/notifications';
import { profile } from './hi/profile';
import { settings } from './hi/settings';
import { shell } from './hi/shell';
import { stories } from './hi/stories';
import { wallet } from './hi/wallet';

/**
 * A new table needs its import and its spread here, besides the English one that types it.
 */
export const hi = {
  ...accounts,
  ...balance,
  ...chat,
  ...checkout,
  ...common,
  ...compose,
  ...feed,
  ...market,
  ...media,
  ...notifications,
  ...profile,
  ...settings,
  ...shell,
  ...stories,
  ...wallet,
};
