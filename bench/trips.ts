import type { RouteName } from '@/navigation/RouteParams';

import { sampledRoutes } from '../e2e/support/routeSamples.ts';
import { openLab, type Phone } from './lab.ts';

/** What one member does in the app: the main screens of some features, each left for `home`. */
export interface Trip {
  title: string;
  member: string;
  home: RouteName;
  routes: RouteName[];
  /** Waits in the meeting on a phone of their own, so that the two phones are linked whenever `member` comes in. */
  company?: string;
}

const home = 'Home';

/** Together they open the main screens of every feature, and every tab. */
const TRIPS: Trip[] = [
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
    company: 'liam',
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

/** Each trip has a back end of its own: what one does there, such as a call, would show on the phones of the others. */
export const onEveryTrip = <Result>(
  measure: (phone: Phone, trip: Trip) => Promise<Result>,
  browserFlags?: string[],
): Promise<Result[]> =>
  Promise.all(
    TRIPS.map(async (trip) => {
      await using lab = await openLab(browserFlags);
      const travel = () => lab.onPhone((phone) => measure(phone, trip));
      const travelInCompany = async (phone: Phone) => {
        await phone.app.start({ member: trip.company });
        await openSample(phone, 'Meeting');
        return travel();
      };
      return await (trip.company ? lab.onPhone(travelInCompany) : travel());
    }),
  );

/** A screen that still loads after a long while is taken as it stands. */
export async function openSample({ app }: Phone, route: RouteName) {
  await app.open(route, sampledRoutes.find(({ name }) => name === route)?.params);
  await app.idle().catch(() => undefined);
}
