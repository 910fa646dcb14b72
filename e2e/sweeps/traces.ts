/*
 * Lists, by feature, the walks through the app that leave something behind on the phone, such as a
 * draft, a search, a cart or a switch. Each entry gives the walk that leaves the trace and, where
 * needed, a second walk to the place where it would show again. Walks that fill a text field type
 * TELLTALE, so one text can be looked for whatever the feature.
 */
import { TELLTALE } from './forms.ts';
import type { Walk } from './steps.ts';

/**
 * The two walks are apart because the place that takes a text need not be the one that shows it: a
 * post is typed at CreatePost and sought under the Drafts tab of ProfileHubView.
 */
interface Trace {
  /**
   * The order of the steps counts: in PostDetail a tap on "Add comment..." comes before its field
   * is filled.
   */
  left: Walk;
  /** Where the next member would come across it, if not on a route as it opens. */
  soughtAt?: Walk;
}

/**
 * The id is a string, like those of the chat and social routes here, whereas the market and
 * services entries pass numbers.
 */
const PRIYA = { userId: '10' };

/** What a member leaves on the phone beside the forms that she has sent, by feature. */
export const TRACES: Record<string, Trace[]> = {
  chat: [
    {
      left: {
        route: 'Nfts',
        steps: [
          'New folder',
          { field: 'Folder name', type: TELLTALE },
          { role: 'checkbox', name: 'Sofia Marino' },
          'Save',
        ],
      },
    },
    {
      left: {
        route: 'ChatMessages',
        params: { idRoom: '501' },
        steps: [{ field: 'Message', type: TELLTALE }],
      },
    },
  ],
  social: [
    {
      left: { route: 'CreatePost', steps: [{ field: 'Post text', type: TELLTALE }] },
      soughtAt: { route: 'ProfileHubView', params: PRIYA, steps: [{ role: 'tab', name: 'Drafts' }] },
    },
    {
      left: {
        route: 'PostDetail',
        params: { postId: '101' },
        steps: ['Add comment...', { field: 'Add a comment...', type: TELLTALE }],
      },
      soughtAt: { route: 'PostDetail', params: { postId: '101' }, steps: ['Add comment...'] },
    },
    {
      left: {
        route: 'Fennik',
        steps: ['Search', { field: 'People, posts and hashtags', type: TELLTALE }, { key: 'Enter' }],
      },
    },
  ],
  ai: [{ left: { route: 'CorvAI', steps: [{ field: 'Ask CorvAI…', type: TELLTALE }, 'Send'] } }],
  maps: [
    { left: { route: 'LocationPicker', steps: [{ role: 'checkbox', name: 'Italy' }, 'Save'] } },
    {
      left: {
        route: 'FennikMap',
        steps: ['Search places', { field: 'Search places', type: TELLTALE }],
      },
    },
  ],
  market: [
    {
      left: {
        route: 'ZibboSearchScreen',
        steps: [{ field: 'Search products', type: TELLTALE }, { key: 'Enter' }],
      },
    },
    {
      left: { route: 'ProductDetails', params: { data: { id: 502 } }, steps: ['Add to cart'] },
      soughtAt: { route: 'Yourcart' },
    },
    {
      left: { route: 'ShopifyExplore', params: { q: 'candle' }, steps: [/Fig and cedar/, 'Add to cart'] },
      soughtAt: { route: 'ShopifyExplore', steps: ['Cart'] },
    },
  ],
  services: [
    {
      left: {
        route: 'CorvEatRestaurant',
        params: { id: 11 },
        steps: [/^Margherita/, { field: 'Note for the kitchen', type: TELLTALE }, /^Add 1/],
      },
      soughtAt: { route: 'CorvEatCheckout' },
    },
  ],
  money: [{ left: { route: 'WalletOnboardingProgress', steps: [{ role: 'switch' }] } }],
};
