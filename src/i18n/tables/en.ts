/*
 * Joins the English tables into the object that the whole main pack rests on: its keys become
 * `StringKey`, and its texts fill the gaps of the other languages. It is imported directly, so it
 * loads at start.
 */
import { accounts } from './en/accounts';
import { balance } from './en/balance';
import { chat } from './en/chat';
import { checkout } from './en/checkout';
import { common } from './en/common';
import { compose } from './en/compose';
import { feed } from './en/feed';
import { market } from './en/market';
import { media } from './en/media';
import { notifications } from './en/notifications';
import { profile } from './en/profile';
import { settings } from './en/settings';
import { shell } from './en/shell';
import { stories } from './en/stories';
import { wallet } from './en/wallet';

/**
 * A key must be unique across these tables, or the later spread replaces the earlier text.
 */
export const en = {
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
