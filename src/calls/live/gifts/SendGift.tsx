/*
 * Draws the button that sends the chosen gift, and a note below it.
 */
import { liveStrings } from '@/calls/live/liveStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Typography } from '@/ui/text/Typography';

import type { LiveGift } from './LiveGift';
import { amountText } from './TopList';

interface Props {
  gift: LiveGift | undefined;
  busy: boolean;
  onSend: () => void;
}

/**
 * The price stands on the button because nobody is asked again before paying: this is the amount
 * the viewer agrees to. Without a gift the button is disabled and asks for a choice instead.
 */
export function SendGift({ gift, busy, onSend }: Props) {
  const common = useStrings();
  const strings = usePack(liveStrings);
  return (
    <>
      <BrandButton
        title={gift ? `${common.send} ${gift.emoji} · ${amountText(gift.price)} vCVQ` : strings.giftChoose}
        disabled={!gift}
        loading={busy}
        onPress={onSend}
      />
      <Typography variant="caption" center>
        {strings.giftNote}
      </Typography>
    </>
  );
}
