/*
 * Joins the French tables into one flat object. `definePack` reads it once, copies its non-blank
 * texts over the English ones and keeps the result, so later lookups don't come back here.
 */
import { accounts } from './fr/accounts';
import { balance } from './fr/balance';
import { chat } from './fr/chat';
import { checkout } from './fr/checkout';
import { common } from './fr/common';
import { compose } from './fr/compose';
import { feed } from './fr/feed';
import { market } from './fr/market';
import { media } from './fr/media';
import { notifications } from './fr/notifications';
import { profile } from './fr/profile';
import { settings } from './fr/settings';
import { shell } from './fr/shell';
import { stories } from './fr/stories';
import { wallet } from './fr/wallet';

/**
 * The order of the spreads matters only if two tables share a key; then the later one wins.
 */
export const fr = {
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
