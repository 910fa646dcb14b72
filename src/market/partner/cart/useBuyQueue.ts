import { useState } from 'react';

import { usePayChoices } from '@/market/partner/pay/usePayChoices';
import { useSheet } from '@/ui/overlays/useSheet';

import type { PartnerCartLine } from './PartnerCartLine';

/** Buys lines of the cart one after another, each in a pay sheet of its own. Closing one without paying ends it. */
export function useBuyQueue(items: readonly PartnerCartLine[]) {
  // Copies, because a paid line leaves the cart while its sheet still says so.
  const [[line, ...following], setLines] = useState<readonly PartnerCartLine[]>([]);
  const [hasBought, setHasBought] = useState(false);
  const sheet = useSheet();
  const choices = usePayChoices(line?.qty ?? 1);

  function start(lines: readonly PartnerCartLine[]) {
    setLines(lines);
    choices.startOver();
    if (lines.length > 0) sheet.open();
  }

  return {
    line,
    followingCount: following.length,
    hasBought,
    sheet,
    choices,
    start,
    stop: sheet.close,
    noteBought: () => setHasBought(true),
    next() {
      sheet.closeThen(() => start(following.filter(({ key }) => items.some((item) => item.key === key))));
    },
    reset() {
      setLines([]);
      setHasBought(false);
      sheet.close();
    },
  };
}
