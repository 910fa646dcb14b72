/*
 * Checks that opening a screen with the same params works again after the member has closed or
 * changed what they led to. All cases run one after another in a single running app. Each opens a
 * screen, waits for its sign, leaves that state, waits until the sign is gone, and opens the
 * screen once more.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { Order } from '@/core/api/Order';
import { readList, unwrapData } from '@/lib/read';
import { readMarketOrder } from '@/market/orders/MarketOrder';
import { myWalletOrders } from '@/market/partner/client/partnerCatalogueApi';
import { screens } from '@/navigation/screens';
import { press } from '@/testing/press';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE } from '@/testing/settle';

const sandbox = setUpSandbox();

const pressTab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
/**
 * Gives back a function, so that each poll of waitFor asks the present screen and not the one that
 * stood when the table was built.
 */
const isSelected = (role: 'tab' | 'button', name: string | RegExp) => () =>
  screen.queryByRole(role, { name, selected: true }) !== null;
const hasText = (text: string | RegExp) => () => screen.queryAllByText(text).length > 0;

/** What a member has closed or left since is shown again by the next notification or link about the same. */
it('shows what a screen is opened for also where it is open already', async () => {
  await renderApp(sandbox);
  // The ids come from the sandbox's own orders, so both kinds of order can be opened for real.
  const [outside] = await myWalletOrders();
  const [order] = readList(unwrapData(await Order.getAllOrders()), readMarketOrder);
  // Matches the last six characters of the id at the end of a text, in either case: an id ending
  // in a1b2c3 is found as #A1B2C3.
  const orderNumber = new RegExp(`#${order!.id.slice(-6)}$`, 'i');

  const cases: [string, object, isShown: () => boolean, leave: () => unknown][] = [
    [screens.myOrder, { shopifyOrderId: outside?.id }, hasText('Store total'), () => press('Close')],
    [
      screens.myOrder,
      { orderId: order?.id },
      hasText(orderNumber),
      () => fireEvent.changeText(screen.getByLabelText('Search products or stores'), 'nothing like it'),
    ],
    [
      screens.PostDetail,
      { postId: '101', openComments: true },
      hasText('Comments'),
      () => fireEvent(screen.getAllByLabelText('Comments').at(-1)!, 'requestClose'),
    ],
    [screens.chatScreen, { page: 'zibbo' }, isSelected('tab', /^Shops/), () => pressTab('Chats')],
    [screens.notificationScreens, { tabIndex: 3 }, isSelected('button', 'Bank'), () => press('All')],
    [
      screens.corvNewsGroups,
      { inviteCode: 'CVRQ1.x' },
      hasText('Join with an invite code'),
      () => press('Cancel'),
    ],
  ];
  for (const [name, params, isShown, leave] of cases) {
    // Compares whole objects, though only isShown can differ, so that a failure names the route
    // and params it happened for.
    const shows = (wanted: boolean) =>
      waitFor(
        () => expect({ name, params, isShown: isShown() }).toEqual({ name, params, isShown: wanted }),
        PATIENCE,
      );
    await openAndSettle(sandbox, name, params);
    await shows(true);
    await leave();
    // Without this wait the last check could pass on what was left over from the first opening.
    await shows(false);
    // A copy with equal values, as a new notification would bring: a new object, but nothing in it
    // to tell it from the first.
    await openAndSettle(sandbox, name, { ...params });
    await shows(true);
  }
});
