import type { RouteName } from '@/navigation/RouteParams';

import { sampledRoutes } from '../e2e/support/routeSamples.ts';
import type { Phone } from './lab.ts';

/** What one member does in the app: the main screens of some features, each left for `home`. */
export interface Trip {
  title: string;
  member: string;
  home: RouteName;
  routes: RouteName[];
}

const home = 'Home';

/** Together they open the main screens of every feature, and every tab. */
export const TRIPS: Trip[] = [
  {
    title: 'social',
    member: 'ava',
    home,
    routes: [
      'Fennik',
      'PostDetail',
      'Comments',
      'CreatePost',
      'FriendStory',
      'fennikSearch',
      'ProfileHub',
      'ProfileHubView',
      'MusicSoundPage',
      'CreatePostGallery',
      'movaroHome',
    ],
  },
  {
    title: 'chat, calls and maps',
    member: 'ava',
    home,
    routes: [
      'Nfts',
      'ChatMessages',
      'GroupChatMessage',
      'ChatInfo',
      'channel',
      'ChatCall',
      'Meeting',
      'GoLive',
      'LiveViewer',
      'FennikMap',
      'PlaceDetail',
    ],
  },
  {
    title: 'market and money',
    member: 'ava',
    home,
    routes: [
      'ZibboHome',
      'FilteredProducts',
      'ProductDetails',
      'Yourcart',
      'MyOrder',
      'MyWallet',
      'CorvantaPayHome',
      'CorvantaBank',
      'GiftCards',
      'Market',
      'WalletOnboardingWelcome',
    ],
  },
  {
    title: 'news, jobs, rewards, family and settings',
    member: 'ava',
    home,
    routes: [
      'CorvNewsTab',
      'CorvNewsArticle',
      'corvinJobs',
      'corvinProfile',
      'MyGroup',
      'SeasonGame',
      'Family',
      'CorvAI',
      'AiVideoStudio',
      'notificationScreens',
      'Settings',
    ],
  },
  {
    title: 'services',
    member: 'kenji',
    home,
    routes: ['CorvEatHome', 'CorvEatRestaurant', 'CorvXHome', 'StaysBookings', 'DriverHome', 'FennikMap'],
  },
  {
    title: 'selling',
    member: 'sofia',
    home: 'sellerHomepage',
    routes: [
      'Orders',
      'Product',
      'Nfts',
      'OrderDetails',
      'AddProducts',
      'Customers',
      'Inventory',
      'Reviews',
      'ReportHomePage',
      'Stores',
      'AdsManagerHome',
    ],
  },
];

/** A screen that still loads after a long while is taken as it stands. */
export async function openSample({ app }: Phone, route: RouteName) {
  await app.open(route, sampledRoutes.find(({ name }) => name === route)?.params);
  await app.idle().catch(() => undefined);
}
