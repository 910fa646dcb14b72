/*
 * Joins the Arabic tables into one flat object. `mainStrings` requires it through a getter, so
 * none of these tables is run by the pack until a text is wanted in Arabic.
 */
import { accounts } from './ar/accounts';
import { balance } from './ar/balance';
import { chat } from './ar/chat';
import { checkout } from './ar/checkout';
import { common } from './ar/common';
import { compose } from './ar/compose';
import { feed } from './ar/feed';
import { market } from './ar/market';
import { media } from './ar/media';
import { notifications } from './ar/notifications';
import { profile } from './ar/profile';
import { settings } from './ar/settings';
import { shell } from './ar/shell';
import { stories } from './ar/stories';
import { wallet } from './ar/wallet';

/**
 * The keys share one level: if two tables held the same key, the later spread would win.
 */
export const ar = {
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
