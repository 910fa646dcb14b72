/*
 * Merges the routes of the feature folders into one flat table, and keeps them grouped by topic
 * too. A topic is either one feature's routes as they are or several spread into one object, and
 * `satisfies` checks each against Routes. The flat table is made from these groups when the module
 * loads, and gains the gallery's routes if the sandbox variable is '1'. The lookup by name goes
 * the other way and reads the groups alone. A new feature therefore has to be put into a topic:
 * its import by itself reaches neither the table nor the lookup.
 */
import { findKey } from 'es-toolkit';

import { routes as accountsLock } from '@/accounts/lock/routes';
import { routes as accountsProfile } from '@/accounts/profile/routes';
import { routes as accountsSignIn } from '@/accounts/signIn/routes';
import { routes as adsCampaigns } from '@/ads/campaigns/routes';
import { routes as adsManager } from '@/ads/manager/routes';
import { routes as adsOlder } from '@/ads/older/routes';
import { routes as aiAssistant } from '@/ai/assistant/routes';
import { routes as aiShop } from '@/ai/shop/routes';
import { routes as aiVideo } from '@/ai/video/routes';
import { routes as tutorial } from '@/app/tutorial/routes';
import { routes as callsCall } from '@/calls/call/routes';
import { routes as callsLive } from '@/calls/live/routes';
import { routes as callsMeetings } from '@/calls/meetings/routes';
import { routes as chatChannels } from '@/chat/channels/routes';
import { routes as chatDirect } from '@/chat/direct/routes';
import { routes as chatGroups } from '@/chat/groups/routes';
import { routes as chatInbox } from '@/chat/inbox/routes';
import { routes as chatInfo } from '@/chat/info/routes';
import { routes as chatRoom } from '@/chat/room/routes';
import { routes as family } from '@/family/routes';
import { routes as jobsBoard } from '@/jobs/board/routes';
import { routes as jobsCompany } from '@/jobs/company/routes';
import { routes as jobsEntries } from '@/jobs/entries/routes';
import { routes as jobsNetwork } from '@/jobs/network/routes';
import { routes as jobsProfile } from '@/jobs/profile/routes';
import { routes as jobsRecruiting } from '@/jobs/recruiting/routes';
import { routes as maps } from '@/maps/routes';
import { routes as marketCart } from '@/market/cart/routes';
import { routes as marketCatalogue } from '@/market/catalogue/routes';
import { routes as marketCheckout } from '@/market/checkout/routes';
import { routes as marketDelivery } from '@/market/delivery/routes';
import { routes as marketHome } from '@/market/home/routes';
import { routes as marketOrders } from '@/market/orders/routes';
import { routes as marketPartner } from '@/market/partner/routes';
import { routes as marketProduct } from '@/market/product/routes';
import { routes as marketRefunds } from '@/market/refunds/routes';
import { routes as marketSearch } from '@/market/search/routes';
import { routes as marketStore } from '@/market/store/routes';
import { routes as mediaCamera } from '@/media/camera/routes';
import { routes as mediaCatalogue } from '@/media/catalogue/routes';
import { routes as mediaEditor } from '@/media/editor/routes';
import { routes as mediaVideo } from '@/media/video/routes';
import { routes as mediaViewer } from '@/media/viewer/routes';
import { routes as moneyBalance } from '@/money/balance/routes';
import { routes as moneyBank } from '@/money/bank/routes';
import { routes as moneyGiftCards } from '@/money/giftCards/routes';
import { routes as moneyKeys } from '@/money/keys/routes';
import { routes as moneyMarket } from '@/money/market/routes';
import { routes as moneyPayments } from '@/money/payments/routes';
import { routes as moneyWallet } from '@/money/wallet/routes';
import type { Routes } from '@/navigation/Routes';
import { routes as news } from '@/news/routes';
import { routes as notifications } from '@/notifications/routes';
import { routes as rewards } from '@/rewards/routes';
import { routes as sellerConnectors } from '@/seller/connectors/routes';
import { routes as sellerCustomers } from '@/seller/customers/routes';
import { routes as sellerFulfilment } from '@/seller/fulfilment/routes';
import { routes as sellerHome } from '@/seller/home/routes';
import { routes as sellerInventory } from '@/seller/inventory/routes';
import { routes as sellerOrders } from '@/seller/orders/routes';
import { routes as sellerProducts } from '@/seller/products/routes';
import { routes as sellerRefunds } from '@/seller/refunds/routes';
import { routes as sellerReports } from '@/seller/reports/routes';
import { routes as sellerReviews } from '@/seller/reviews/routes';
import { routes as sellerShipping } from '@/seller/shipping/routes';
import { routes as sellerStaff } from '@/seller/staff/routes';
import { routes as sellerStores } from '@/seller/stores/routes';
import { routes as sellerTeam } from '@/seller/team/routes';
import { routes as servicesDriver } from '@/services/driver/routes';
import { routes as servicesFood } from '@/services/food/routes';
import { routes as servicesRides } from '@/services/rides/routes';
import { routes as servicesStays } from '@/services/stays/routes';
import { routes as settingsAccount } from '@/settings/account/routes';
import { routes as settingsHelp } from '@/settings/help/routes';
import { routes as settingsMenu } from '@/settings/menu/routes';
import { routes as socialComments } from '@/social/comments/routes';
import { routes as socialCompose } from '@/social/compose/routes';
import { routes as socialDiscover } from '@/social/discover/routes';
import { routes as socialFans } from '@/social/fans/routes';
import { routes as socialFeed } from '@/social/feed/routes';
import { routes as socialImport } from '@/social/import/routes';
import { routes as socialPost } from '@/social/post/routes';
import { routes as socialProfile } from '@/social/profile/routes';
import { routes as socialSafety } from '@/social/safety/routes';
import { routes as socialSound } from '@/social/sound/routes';
import { routes as socialStoriesEditor } from '@/social/stories/editor/routes';
import { routes as socialStories } from '@/social/stories/routes';
import { routes as socialVideo } from '@/social/video/routes';

/** By topic. */
const topics = {
  accounts: { ...accountsSignIn, ...accountsLock, ...accountsProfile },
  ads: { ...adsManager, ...adsCampaigns, ...adsOlder },
  ai: { ...aiAssistant, ...aiShop, ...aiVideo },
  app: tutorial,
  calls: { ...callsCall, ...callsMeetings, ...callsLive },
  chat: { ...chatInbox, ...chatRoom, ...chatInfo, ...chatChannels, ...chatGroups, ...chatDirect },
  family,
  jobs: { ...jobsProfile, ...jobsEntries, ...jobsNetwork, ...jobsCompany, ...jobsBoard, ...jobsRecruiting },
  maps,
  market: {
    ...marketDelivery,
    ...marketHome,
    ...marketOrders,
    ...marketPartner,
    ...marketRefunds,
    ...marketSearch,
    ...marketCatalogue,
    ...marketProduct,
    ...marketCart,
    ...marketCheckout,
    ...marketStore,
  },
  media: { ...mediaVideo, ...mediaEditor, ...mediaViewer, ...mediaCamera, ...mediaCatalogue },
  money: {
    ...moneyBalance,
    ...moneyBank,
    ...moneyGiftCards,
    ...moneyPayments,
    ...moneyKeys,
    ...moneyWallet,
    ...moneyMarket,
  },
  news,
  notifications,
  rewards,
  seller: {
    ...sellerConnectors,
    ...sellerProducts,
    ...sellerFulfilment,
    ...sellerHome,
    ...sellerCustomers,
    ...sellerInventory,
    ...sellerOrders,
    ...sellerReports,
    ...sellerRefunds,
    ...sellerReviews,
    ...sellerShipping,
    ...sellerStaff,
    ...sellerStores,
    ...sellerTeam,
  },
  services: { ...servicesFood, ...servicesRides, ...servicesDriver, ...servicesStays },
  settings: { ...settingsMenu, ...settingsAccount, ...settingsHelp },
  social: {
    ...socialFeed,
    ...socialPost,
    ...socialCompose,
    ...socialComments,
    ...socialImport,
    ...socialProfile,
    ...socialDiscover,
    ...socialFans,
    ...socialSafety,
    ...socialStories,
    ...socialStoriesEditor,
    ...socialVideo,
    ...socialSound,
  },
} satisfies Record<string, Routes>;

/**
 * Taken from the keys of `topics`, so a topic added there joins the union by itself, next to
 * 'money' or 'social'. It relies on `satisfies`: had `topics` been annotated as Record<string,
 * Routes>, its keys would be known only as strings, and a misspelt topic would compile.
 */
export type Topic = keyof typeof topics;

/**
 * Copies the entries into a new object, so later additions leave the topics as they are. The empty
 * object in front matters: without it, Object.assign would write everything into the first topic,
 * `accounts`. If two topics hold the same name, the later one wins silently, as does the later
 * spread within a topic: { a: 1 } followed by { a: 2 } gives { a: 2 }. Route names therefore have
 * to be unique across all features. With spread sources the call yields `any`, so the annotation
 * alone gives the export its type.
 */
export const featureRoutes: Routes = Object.assign({}, ...Object.values(topics));

// Metro drops the gallery from a release bundle only under this literal test.
if (process.env.EXPO_PUBLIC_SANDBOX === '1') {
  // The annotation takes only the type of the module and leaves nothing behind at run time. It is
  // the require that loads the gallery, and only once the condition has held. An import at the top
  // would load it whatever the variable says, so this one can't be moved up to the others.
  const gallery: typeof import('@/ui/gallery/routes') = require('@/ui/gallery/routes');
  // Adds to the exported object in place, so those who import it see the gallery's routes without
  // a second table. A gallery route replaces one of the same name. The topics aren't touched,
  // which means that the gallery belongs to none of them.
  Object.assign(featureRoutes, gallery.routes);
}

/**
 * Tries the topics in the order they are written and gives the key of the first that holds the
 * name. A name found in none, such as one that only the gallery has, gives undefined, so callers
 * need an answer for that case. If two topics shared a name, this would give the earlier one while
 * `featureRoutes` holds the route of the later, another reason to keep names unique. It looks only
 * at the keys and never at the routes behind them.
 */
export const topicOf = (name: string) => findKey(topics, (routes) => name in routes);
