/*
 * Defines the buyer's and the seller's tabs and picks the list to show. An entry ties a route name
 * to its label and component, and may replace the press with a move of its own. The lists are
 * built once at module level, so component identities stay stable between renders and React has no
 * reason to remount a tab.
 */
import type { ComponentType } from 'react';

import { screenOf } from '@/app/routes/screenOf';
import type { Strings } from '@/i18n/mainStrings';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate, returnToTab } from '@/navigation/navigate';
import type { TabName } from '@/navigation/routeLayout';
import { screens } from '@/navigation/screens';

import { createTabStack } from './createTabStack';

export interface Tab {
  name: TabName;
  label: keyof Strings;
  component: ComponentType;
  /** Keeps its state while another tab is showing. The others start afresh at each visit. */
  staysMounted?: true;
  /** Takes the place of the usual press. */
  onPress?: () => void;
}

/**
 * Fills the component slot of a tab whose press opens a screen elsewhere.
 */
const EmptyTab = () => null;

/**
 * A constant of its own because `tabsFor` finds it by identity; a copy in the list would escape
 * the filter.
 */
const MARKET_TAB: Tab = {
  name: screens.zibbo,
  label: 'zibbo',
  component: createTabStack(screens.zibbo),
  onPress: () => returnToTab(screens.zibboHome),
};

const CHAT_TAB: Tab = { name: screens.nfts, label: 'tabChats', component: screenOf(screens.nfts) };

const BUYER_TABS: Tab[] = [
  { name: extraScreens.buyerHome, label: 'tabHome', component: createTabStack(extraScreens.buyerHome) },
  { name: screens.fennik, label: 'fennik', component: screenOf(screens.fennik), staysMounted: true },
  MARKET_TAB,
  CHAT_TAB,
  { name: screens.corvNewsTab, label: 'tabNews', component: screenOf(screens.corvNewsTab) },
  {
    name: screens.menu,
    label: 'tabProfile',
    component: createTabStack(screens.menu),
    onPress: () => navigate(screens.profileHub),
  },
];

const SELLER_TABS: Tab[] = [
  {
    name: extraScreens.sellerHome,
    label: 'tabSellerHome',
    component: createTabStack(extraScreens.sellerHome),
    onPress: () => navigate(screens.sellerHomepage),
  },
  { name: screens.Orders, label: 'tabOrders', component: screenOf(screens.Orders), staysMounted: true },
  { name: screens.product, label: 'tabProducts', component: screenOf(screens.product), staysMounted: true },
  CHAT_TAB,
  {
    name: extraScreens.sellerAdsTab,
    label: 'tabAds',
    component: EmptyTab,
    // Replaces selection, so pressing this tab opens the ads manager and leaves the selected tab
    // as it was.
    onPress: () => navigate(screens.adsManager),
  },
];

export function tabsFor({ isSeller, hasMarketTab }: { isSeller: boolean; hasMarketTab: boolean }): Tab[] {
  // `hasMarketTab` matters to buyers only: without it their six tabs become five.
  return isSeller ? SELLER_TABS : BUYER_TABS.filter((tab) => hasMarketTab || tab !== MARKET_TAB);
}
