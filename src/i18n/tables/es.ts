/*
 * Joins the Spanish tables into one flat object. The pack asks for it at the first Spanish text,
 * whatever the region: "es-MX" is cut to "es" before the lookup.
 */
import { accounts } from './es/accounts';
import { balance } from './es/balance';
import { chat } from './es/chat';
import { checkout } from './es/checkout';
import { common } from './es/common';
import { compose } from './es/compose';
import { feed } from './es/feed';
import { market } from './es/market';
import { media } from './es/media';
import { notifications } from './es/notifications';
import { profile } from './es/profile';
import { settings } from './es/settings';
import { shell } from './es/shell';
import { stories } from './es/stories';
import { wallet } from './es/wallet';

/**
 * The English gaps are filled later, in `definePack`, so a key missing here is no error at run
 * time.
 */
export const es = {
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
