import type { ScreenLink } from '@/navigation/pendingLinks';

/** What a tap on a push leads to. */
export interface PushTarget {
  /** A web page to open outside the app. `link` is then the way out when that fails. */
  url?: string;
  link?: ScreenLink;
  sellerMode?: true;
  /** The store campaign whose opening is to be reported. */
  campaignId?: string;
}

export interface PushContext {
  isAdmin: boolean;
  hasMarketTab: boolean;
}
