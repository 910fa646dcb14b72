/*
 * Holds the catalogue of ad placements as plain data, one group for each part of the app, which
 * CataloguePage reads by group key. The object is checked with satisfies rather than annotated as
 * a Record, so its four keys stay known to the compiler. CataloguePage types its group prop from
 * them, and a misspelt key fails to compile; an annotation would widen the keys to string and lose
 * that check. Renaming a key therefore means changing the page that names it too.
 */
import { screens } from '@/navigation/screens';

/**
 * One card on a catalogue page. The title and description are shown just as written here, without
 * a language pack, so an edit to them shows in each language.
 */
export interface AdPlacement {
  /**
   * Unique within its group only, where it serves as the React key of the card. The value 1 occurs
   * in HomepageData, Messages and ZibboData, and Fennik starts at 2, so an id without its group
   * doesn't identify a placement.
   */
  id: number;
  title: string;
  description: string;
  /** What a tap opens, where there is something to open. */
  screen?: 'MainAdvBoxScreen' | 'CoreAdvBoxScreen' | 'TextAdvBoxScreen';
}

/**
 * The content of one catalogue page.
 */
interface Group {
  /**
   * Becomes the title of the page, under the translated name of the ads manager.
   */
  headerTital: string;
  /**
   * Cards appear in the order of this array; the ids play no part in sorting.
   */
  topics: AdPlacement[];
}

/** Where the first ads manager offered ads. The texts are the same in every language. */
export const AD_PLACEMENT_GROUPS = {
  HomepageData: {
    headerTital: 'Home Page',
    topics: [
      {
        id: 1,
        title: 'Main ADV box  | Top screen',
        description:
          'Reach maximum visibility from Corvanta App Home Page and display your full customized advertisement.',
        screen: screens.MainAdvBoxScreen,
      },
      {
        id: 2,
        title: 'Core ADV box  | Central screen',
        description:
          'Be in the very core of Corvanta App Home Page, showing your ads among the most trending items.',
        screen: screens.CoreAdvBoxScreen,
      },
      {
        id: 3,
        title: 'Text only ADV box  | Bottom screen',
        description:
          'End with a bang! The text only box will allow you to display your advertisement and drive the traffic to you.',
        screen: screens.TextAdvBoxScreen,
      },
    ],
  },
  Messages: {
    headerTital: 'Messages',
    topics: [
      {
        id: 1,
        title: 'Message popup',
        description:
          'Private chats, groups, archived and Zibbo conversations will host your special message to the users.',
      },
    ],
  },
  Fennik: {
    headerTital: 'Fennik',
    topics: [
      {
        id: 2,
        title: 'Sponsored story',
        description:
          'Always there, as long as you need, Fennik story is fully customisable and in the top trend view for all users.',
      },
      {
        id: 3,
        title: 'Sponsored post',
        description:
          'Tailor-made for your brand with external links available and pinned at the top of the page. A true billboard!',
      },
      {
        id: 4,
        title: 'Sponsored banner',
        description:
          'With popup banners among Fennik feed, your message will be displayed loud and clear to the community.',
      },
      {
        id: 5,
        title: 'Text only post',
        description:
          'No need for graphics? No problem! Text only posts will assist you to drive your message to the public. ',
      },
    ],
  },
  ZibboData: {
    headerTital: 'Zibbo',
    topics: [
      {
        id: 1,
        title: 'Main ADV box | Buyer Mode Home Page',
        description:
          'Reach maximum visibility from Zibbo Home Page and display your full customized advertisement.',
      },
      {
        id: 2,
        title: 'Sponsored product | Buyer Mode Home Page',
        description: 'Among the top trend of Zibbo Marketplace, you advertisement will shine like a diamond!',
      },
      {
        id: 3,
        title: 'Bottom ADV box | Buyer Mode Home Page',
        description:
          'End with a bang! The bottom box will allow you to display your advertisement and drive the traffic to you.',
      },
      {
        id: 4,
        title: 'Sponsored product | Buyer Mode Category page',
        description:
          'Target your public in the category page that most suits your business and customize your ad as you please!',
      },
      {
        id: 5,
        title: 'Sponsored banner | Buyer Mode Category page',
        description:
          'With popup banners among Zibbo category page, your message will be loud and clear to the community.',
      },
      {
        id: 6,
        title: 'Main ADV box | Seller Mode Home Page',
        description: 'Reach maximum visibility among Zibbo Sellers and drive the traffic to your business.',
      },
    ],
  },
} satisfies Record<string, Group>;
