/*
 * Picks the lines of a season panel from the edition's state and the matching text pack. The
 * special card is looked up among the products for its amounts, then judged as sold out, already
 * bought or on sale, and that state decides which lines appear.
 */
import type { useBlackFridayStrings, useHalloweenStrings } from '@/config/season/seasonTexts';
import type { GiftEdition, GiftProduct } from '@/money/giftCards/GiftCatalog';
import { giftMoney } from '@/money/giftCards/giftMoney';

interface Texts {
  hw: ReturnType<typeof useHalloweenStrings>;
  bf: ReturnType<typeof useBlackFridayStrings>;
}

/** The words of a season's edition; a line that does not apply is missing. */
export function editionTexts(
  season: 'halloween' | 'blackFriday',
  { special, hasTreat, gift }: GiftEdition,
  products: readonly GiftProduct[],
  { hw, bf }: Texts,
) {
  const isHalloween = season === 'halloween';
  const product = products.find(({ id }) => id === special?.productId);
  // Sold out wins over already bought. With `perUser` 1, a member holding 1 gets the notice that
  // it is theirs, and one holding 0 sees how many are left.
  const isMine = special !== undefined && !special.soldOut && special.mine >= special.perUser;
  const isOnSale = special !== undefined && !special.soldOut && !isMine;
  const offer = special &&
    product && {
      pay: giftMoney(product.faceAmount, product.currency),
      total: giftMoney(product.totalValue, product.currency),
      count: special.total,
    };
  // A gift without a welcome amount counts as 0 and gets the other wording.
  const n = gift?.welcomeVcvq ?? 0;
  const left = { n: special?.remaining ?? 0 };
  const soldOut = special?.soldOut && (isHalloween ? hw('hwSoldOut') : bf('gcSoldOut'));
  const welcome = isHalloween ? hw('hwGift', { n }) : bf('gcGift', { n });
  const noWelcome = isHalloween ? hw('hwGiftNoWelcome') : bf('gcGiftNoWelcome');
  const hwLeft = `${hw('hwLeft', left)} · ${hw('hwOnePerPerson')}`;
  const bfLeft = `${bf('gcLeft', left)} · ${bf('gcOnePerPerson')}`;

  // Lines that do not apply come out as false or undefined, so test them for truth before drawing.
  return {
    title: isHalloween ? hw('hwTitle') : bf('gcTitle'),
    offer: offer && (isHalloween ? hw('hwSpecial', offer) : bf('gcSpecial', offer)),
    notice: soldOut || (isMine && (isHalloween ? hw('hwMine') : bf('gcMine'))),
    left: isOnSale && product && (isHalloween ? hwLeft : bfLeft),
    treat: hasTreat && (isHalloween ? hw('hwTreat') : bf('gcTreat')),
    gift: gift && (n > 0 ? welcome : noWelcome),
  };
}
