/*
 * Lists the prizes it is given as rows on a card, or shows a line of text when there are none.
 */
import { usePack } from '@/i18n/usePack';
import type { SeasonPalette } from '@/rewards/season/client/seasonPalettes';
import type { SeasonPrize } from '@/rewards/season/client/SeasonPrize';
import { seasonStrings } from '@/rewards/season/client/seasonStrings';
import { Typography } from '@/ui/text/Typography';

import { GameCard } from './GameCard';
import { PrizeRow } from './PrizeRow';

interface Props {
  prizes: SeasonPrize[];
  theme: string;
  pal: SeasonPalette;
}

export function WonPrizes({ prizes, theme, pal }: Props) {
  const strings = usePack(seasonStrings);
  // Rows are keyed by position, so equal prizes do not clash. A row must therefore keep no state
  // of its own that belongs to one prize.
  return (
    <GameCard title={strings.myPrizes} pal={pal}>
      {prizes.length === 0 && <Typography style={{ color: pal.textMute }}>{strings.noPrizes}</Typography>}
      {prizes.map((prize, index) => (
        <PrizeRow key={index} prize={prize} theme={theme} pal={pal} />
      ))}
    </GameCard>
  );
}
