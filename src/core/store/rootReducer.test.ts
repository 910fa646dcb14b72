/*
 * Runs actions through the whole root reducer, without a store, and checks the state that comes
 * out. One group compares what a sign-out and an account switch leave behind, a single test checks
 * that untouched slices keep their identity, and a table feeds short runs of actions to single
 * slices. Each run starts from the same initial state, so the tests do not depend on each other.
 */
import type { UnknownAction } from '@reduxjs/toolkit';

import type { PickedMedia } from '@/core/media/PickedMedia';
import type { ProductRecord } from '@/market/product/ProductRecord';
import type { PayTransaction } from '@/money/banking/PayTransaction';

import { resetData } from './resetData';
import { rootReducer, type RootState } from './rootReducer';
import { setAppTheme, setMuteVideo, setMyCountry, updateToken, updateUser } from './slices/appActions';
import { setCoinsPrice, setTransactionHistory, setTransactions } from './slices/bankingSlice';
import { getChatUserListSuccess } from './slices/chatUserSlice';
import { removeImage, storeImages, updateMediaByIndex } from './slices/composerSlice';
import { getProfileMeSuccess } from './slices/fennikUserActions';
import { changeLanguageApp } from './slices/languageSlice';
import { switchMode } from './slices/modeSlice';
import { setIncreaseNotificationCount } from './slices/notificationSlice';
import { setWishList } from './slices/productSlice';

/**
 * An undefined state makes each slice answer its own initial state; the action type only has to be
 * one that no slice handles.
 */
const initial = rootReducer(undefined, { type: 'init' });
/**
 * Array reduce also passes an index and the array, which rootReducer ignores because it takes two
 * arguments.
 */
const reduce = (...actions: UnknownAction[]) => actions.reduce(rootReducer, initial);

describe('resets', () => {
  const preferences = [
    setAppTheme('light'),
    setMuteVideo(false),
    setMyCountry('Italy'),
    changeLanguageApp('it'),
  ];
  const used = reduce(
    ...preferences,
    updateUser({ id: '1' }),
    updateToken('a.b.c'),
    switchMode(1),
    getProfileMeSuccess({ user: { id: '1' } }),
    getChatUserListSuccess({ data: { users: [{ id: '2' }] } }),
  );

  test('a sign-out keeps the language alone', () => {
    expect(rootReducer(used, resetData())).toEqual(reduce(changeLanguageApp('it')));
  });

  test('a switch keeps the preferences of the phone alone', () => {
    // toEqual compares the whole state, so an account field that slipped through the reset would
    // fail here.
    expect(rootReducer(used, { type: 'ACCOUNT_SWITCH_RESET' })).toEqual(reduce(...preferences));
  });
});

test('a change in one slice leaves every other identical', () => {
  const state = reduce(switchMode(1));
  const keys = Object.keys(state) as (keyof RootState)[];
  // Compares by reference, not by content: a slice that answered a foreign action with a fresh
  // copy would show up in the list.
  expect(keys.filter((key) => state[key] !== initial[key])).toEqual(['modeChanageReducer']);
});

const product = { id: '1' } as ProductRecord;
const media = (path: string) => ({ path }) as PickedMedia;
/**
 * Without a page number the pagination is undefined, as in page('a'); page('b', 2) stands for page
 * 2 of 4.
 */
const page = (id: string, currentPage?: number) => ({
  histories: [{ id } as PayTransaction],
  pagination: currentPage ? { currentPage, lastPage: 4 } : undefined,
});

test.each<[string, UnknownAction[], object]>([
  ['the wishlist adds', [setWishList(product)], { productReducer: { wishListData: [product] } }],
  [
    'the wishlist toggles',
    [setWishList(product), setWishList(product)],
    { productReducer: { wishListData: [] } },
  ],
  [
    'the wishlist ignores a list',
    [{ type: setWishList.type, payload: [product] }],
    { productReducer: { wishListData: [] } },
  ],
  [
    'prices take their codes from the coin list',
    [setCoinsPrice({ 'corvanta-coin': { usd: 2 }, unlisted: { usd: 3 } })],
    {
      bankingReducer: {
        coinPrices: [
          { code: 'QVR', rate: 2 },
          { code: '', rate: 3 },
        ],
      },
    },
  ],
  [
    'a later history page is appended',
    [setTransactionHistory(page('a')), setTransactionHistory(page('b', 2))],
    {
      bankingReducer: {
        payTransactionHistories: [{ id: 'a' }, { id: 'b' }],
        payTransactionLastPageNumber: 4,
      },
    },
  ],
  [
    'a failed load empties the transactions',
    [setTransactions(page('a')), setTransactions({})],
    { bankingReducer: { payTransactions: [] } },
  ],
  [
    'unread notifications count from nothing',
    [setIncreaseNotificationCount()],
    { notificationReducer: { notificationList: { unRead: 1 } } },
  ],
  [
    'picked media keep their order',
    [
      storeImages(media('a')),
      storeImages([media('b'), media('c')]),
      removeImage(1),
      removeImage(-1),
      updateMediaByIndex({ index: 1, path: 'd' }),
    ],
    { fennikReducer: { selctedImages: [{ path: 'a' }, { path: 'd' }] } },
  ],
])('%s', (_name, actions, expected) => {
  // toMatchObject looks at the named fields alone, but an array must match in length too. In the
  // media row a, b, c loses b to removeImage(1), removeImage(-1) takes nothing, and index 1, by
  // then c, becomes d.
  expect(reduce(...actions)).toMatchObject(expected);
});
