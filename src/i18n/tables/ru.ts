/*
 * Merges the Russian tables, one for each area of the app, into a single flat object.
 */
import { accounts } from './ru/accounts';
import { balance } from './ru/balance';
import { chat } from './ru/chat';
import { checkout } from './ru/checkout';
import { common } from './ru/common';
import { compose } from './ru/compose';
import { feed } from './ru/feed';
import { market } from './ru/market';
import { media } from './ru/media';
import { notifications } from './ru/notifications';
import { profile } from './ru/profile';
import { settings } from './ru/settings';
import { shell } from './ru/shell';
import { stories } from './ru/stories';
import { wallet } from './ru/wallet';

/**
 * The areas leave no trace in the result, so keys must differ across tables. Where two share a
 * key, the later spread wins without an error: `wallet` would override `balance`.
 */
export const ru = {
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
