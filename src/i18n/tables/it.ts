/*
 * Joins the Italian tables into one flat object for the main pack. It is reached through a getter
 * that is read at the first Italian lookup; the merged table is then kept and used from there on.
 */
import { accounts } from './it/accounts';
import { balance } from './it/balance';
import { chat } from './it/chat';
import { checkout } from './it/checkout';
import { common } from './it/common';
import { compose } from './it/compose';
import { feed } from './it/feed';
import { market } from './it/market';
import { media } from './it/media';
import { notifications } from './it/notifications';
import { profile } from './it/profile';
import { settings } from './it/settings';
import { shell } from './it/shell';
import { stories } from './it/stories';
import { wallet } from './it/wallet';

/**
 * The spread copies the texts themselves, so `it.transfer` is a string with no `balance` level
 * between.
 */
export const it = {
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
