/*
 * Joins the Chinese tables into one flat object for the main pack. The pack reaches it under `cn`,
 * also for a code such as "zh-Hans-CN", whose prefix `parseLanguage` matches to it.
 */
import { accounts } from './cn/accounts';
import { balance } from './cn/balance';
import { chat } from './cn/chat';
import { checkout } from './cn/checkout';
import { common } from './cn/common';
import { compose } from './cn/compose';
import { feed } from './cn/feed';
import { market } from './cn/market';
import { media } from './cn/media';
import { notifications } from './cn/notifications';
import { profile } from './cn/profile';
import { settings } from './cn/settings';
import { shell } from './cn/shell';
import { stories } from './cn/stories';
import { wallet } from './cn/wallet';

/**
 * A table takes effect only once it is spread here; until then its keys read in English.
 */
export const cn = {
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
