/*
 * Turns the action ids that come with an answer into places in the app. One table maps each id to
 * a way to go there and, for some, a gate that says whether it is open now. Offering a button and
 * pressing it both go through the same lookup, so an id that is refused in one is refused in the
 * other while the flags stay the same.
 */
import { openAiVideoStudio } from '@/ai/video/openAiVideo';
import { getFeature } from '@/config/appConfigStore';
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { openAsBuyer } from '@/core/store/switchSide';
import { routeToCorvantaPay } from '@/money/keys/routeToCorvantaPay';
import { extraScreens } from '@/navigation/extraScreens';
import { navigateByName } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

interface Entry {
  /**
   * May return a promise: it is awaited when the button is pressed, so a late failure is caught
   * too.
   */
  go: () => unknown;
  /** Read at every use: a flag may have changed since the button was offered. */
  gate?: () => boolean;
}

const market = () => getFeature('zibboTab');
const fans = () => getFeature('fans');
const aiVideo = () => getFeature('aiVideo');
/**
 * Needs both the build switch and the feature. With the switch off, the feature is not even read.
 */
const giftCards = () => isCryptoRewardsEnabled() && getFeature('giftCards');
const bank = () => isCryptoRewardsEnabled() && getFeature('bank');

/**
 * Without a gate the entry is open at all times.
 */
const to = (route: string, gate?: Entry['gate']): Entry => ({ go: () => navigateByName(route), gate });

/** A tab that only the buyer's side has. */
const toBuyerTab = (tab: string, gate?: Entry['gate']): Entry => ({
  // The navigation is handed over as a callback, so openAsBuyer decides when it runs.
  go: () => openAsBuyer(() => navigateByName(tab)),
  gate,
});

/** Where each button of the assistant leads, by the id that the service sends. */
const ACTIONS: Readonly<Record<string, Entry>> = {
  settings: to(screens.Settings),
  edit_profile: to(screens.editProfile),
  my_profile: to(screens.profileHubView),
  change_email: to(screens.editEmail),
  change_password: to(screens.editPassword),
  notifications: to(screens.NotificationPreferences),
  app_language: to(screens.appLanguage),
  blocked_users: to(screens.blockedUser),
  follow_requests: to(screens.followRequests),
  post_settings: to(screens.postSettings),
  story_settings: to(screens.storiesSettings),
  help_center: to(screens.Helpcenter),
  report_problem: to(screens.Getintouch),
  create_post: to(screens.createPost),
  create_story: to(screens.createStory),
  go_live: to(screens.goLive),
  fennik: toBuyerTab(screens.fennik),
  trends: to(screens.trends),
  fennik_map: to(screens.fennikMap),
  chats: to(screens.nfts),
  create_group: to(screens.createGroup),
  invite_friends: to(screens.myGroup),
  wallet: { go: routeToCorvantaPay, gate: isCryptoRewardsEnabled },
  wallet_send: to(screens.walletSendInternal, isCryptoRewardsEnabled),
  wallet_history: to(screens.walletTxHistory, isCryptoRewardsEnabled),
  gift_cards: to(screens.giftCards, giftCards),
  verify_profile: to(screens.profileVerification, isCryptoRewardsEnabled),
  ads_manager: to(screens.adsManager, isCryptoRewardsEnabled),
  bank: to(extraScreens.corvantaBank, bank),
  zibbo: toBuyerTab(screens.zibbo, market),
  my_orders: to(screens.myOrder, market),
  cart: to(screens.yourcart, market),
  wishlist: to(screens.whishlist, market),
  refunds: to(screens.refundedProducts, market),
  shopify_explore: to(screens.ShopifyExplore, market),
  create_store: to(screens.addstore, market),
  my_teams: to(screens.myTeams, market),
  shipping: to(screens.ShippingDetail, market),
  drive: to(screens.driverHome, market),
  fans: to(screens.corvantaFans, fans),
  ai_video: { go: () => openAiVideoStudio(), gate: aiVideo },
  ai_video_list: to(extraScreens.aiVideoList, aiVideo),
};

const openEntry = (id: string) => {
  // The id comes from outside. A plain lookup of 'constructor' would find what the object
  // inherits, which is no entry.
  const entry = Object.hasOwn(ACTIONS, id) ? ACTIONS[id] : undefined;
  // Only an exact false closes an entry. A missing gate gives undefined and lets it through, and
  // an unknown id stays undefined.
  return entry?.gate?.() === false ? undefined : entry;
};

/**
 * Used to filter the actions of an answer before they join the chat.
 */
export const canOpenCorvAiAction = (id: string) => openEntry(id) !== undefined;

/** Does nothing for an id that is unknown, or switched off since it was offered. */
export async function openCorvAiAction(id: string) {
  try {
    // Looks the entry up again, gate included, and awaits it so that a rejected promise lands in
    // the catch below.
    await openEntry(id)?.go();
  } catch (error) {
    console.warn(`The assistant could not open "${id}"`, error);
  }
}
