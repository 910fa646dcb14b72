/*
 * Puts the gifts, the ranking and the button that pays into one sheet. A single useGifts call
 * feeds them all, so the chosen gift outlasts a look at the other tab and the balance in the head
 * is the one that sending checks. The tab and topOnly together decide whether the grid with its
 * footer or the ranking is shown.
 */
import { useState } from 'react';

import { liveStrings } from '@/calls/live/liveStrings';
import { usePack } from '@/i18n/usePack';
import { useOnChange } from '@/lib/useOnChange';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { CvqLogo } from '@/ui/marks/CvqLogo';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { GiftGrid } from './GiftGrid';
import type { LiveGift } from './LiveGift';
import { SendGift } from './SendGift';
import { amountText, TopList } from './TopList';
import { useGifts } from './useGifts';

type Tab = 'gifts' | 'top';

interface Props {
  visible: boolean;
  liveId: string;
  onClose: () => void;
  /** Runs once the gift is paid. */
  onSent?: (gift: LiveGift) => void;
  /**
   * Where the sheet starts at each opening, not just at the first.
   */
  initialTab?: Tab;
  /** The ranking alone, for whoever cannot give. */
  topOnly?: boolean;
}

/** Gifts to send to the host of a live, and who gave most. */
export function GiftSheet({
  visible,
  liveId,
  onClose,
  onSent,
  initialTab = 'gifts',
  topOnly = false,
}: Props) {
  const strings = usePack(liveStrings);
  const [tab, setTab] = useState<Tab>(initialTab);
  // topOnly goes along, so that a sheet with nothing but the ranking does not load a catalog it
  // never shows.
  const { summary, catalog, gift, select, send, busy } = useGifts({ visible, liveId, topOnly, onSent });
  // The tab is state that outlives a closing, so it is set back when the sheet becomes visible.
  // While it closes, the tab stays as it is.
  useOnChange(visible, () => visible && setTab(initialTab));
  // topOnly outweighs the tab, which is "gifts" by default even where no tabs are drawn.
  const isGiving = !topOnly && tab === 'gifts';

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      busy={busy}
      title={topOnly ? strings.giftTopTitle : undefined}
      label={strings.liveGift}
      leading={topOnly && summary.data && <Typography variant="strong">🎁 {summary.data.gifts}</Typography>}
      footer={isGiving && <SendGift gift={gift} busy={busy} onSend={send} />}
    >
      {!topOnly && (
        <View style={styles.head}>
          <BrandSegmented
            value={tab}
            onChange={setTab}
            options={[
              { value: 'gifts', label: strings.giftTabGifts },
              { value: 'top', label: strings.giftTabTop },
            ]}
          />
          {catalog.data && (
            <View style={styles.balance}>
              <CvqLogo size={18} />
              <Typography variant="strong">{amountText(catalog.data.balance)} vCVQ</Typography>
            </View>
          )}
        </View>
      )}
      {isGiving ? (
        <GiftGrid catalog={catalog} selected={gift?.id} onSelect={select} />
      ) : (
        <TopList summary={summary} />
      )}
    </Sheet>
  );
}

/**
 * The head may wrap, so the balance moves below the tabs where both do not fit side by side. Its
 * radius is far beyond half its height, which makes the ends fully round.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingBottom: 12,
  },
  balance: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 999,
    backgroundColor: P.surfaceAlt,
  },
});
