/*
 * Renders the panel with balances in one, two or no currencies and looks for the total, its worth
 * in vCVQ and the card count.
 */
import { render, screen } from '@testing-library/react-native';

import { readMyGiftCards } from '@/money/giftCards/GiftCard';

import { BalancePanel } from './BalancePanel';

it.each([
  [{ EUR: 25 }, '€25,00', '= 2700 vCVQ', '1 active card'],
  [{ USD: 10, EUR: 25 }, '$10.00 + €25,00', '= 3700 vCVQ', '2 active cards'],
  [{}, '$0.00', '= 0 vCVQ', '0 active cards'],
])(
  'counts what %j hold, also where cards of another currency are sold',
  async (balances, total, inVcvq, count) => {
    // Makes one active card per currency. $10 give 1000 vCVQ and €25 give 2700, hence 3700
    // together.
    const cards = Object.keys(balances).map((currency) => ({ currency, status: 'active' }));
    await render(<BalancePanel mine={readMyGiftCards({ balances, cards })} currency="USD" rates={null} />);
    for (const text of [total, inVcvq, count]) expect(screen.getByText(text)).toBeOnTheScreen();
  },
);
