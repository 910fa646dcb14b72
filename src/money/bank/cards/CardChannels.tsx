/*
 * Draws one switch for each entry of a fixed channel table, then a last row with an icon and a
 * text but no switch. A press goes through the tab's shared action runner: the bank is asked, its
 * answer replaces the tab's card list, and the switches follow the new `card` prop. No state is
 * kept here, so a failed call leaves the switches where they were.
 */
import { Bank } from '@/money/bank/client/Bank';
import type { BankCard, CardChannel } from '@/money/bank/client/BankCard';
import { B } from '@/money/bank/kit/B';
import { IconBubble } from '@/money/bank/kit/IconBubble';
import { Panel } from '@/money/bank/kit/Panel';
import { s } from '@/money/bank/kit/s';
import { SectionTitle } from '@/money/bank/kit/SectionTitle';
import { type BankKey, useT } from '@/money/bank/kit/useT';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { toast } from '@/ui/toast';

import type { CardActions } from './CardsTab';
import { SwitchRow } from './SwitchRow';

const CHANNELS: { channel: CardChannel; icon: IconName; title: BankKey; sub: BankKey }[] = [
  { channel: 'online', icon: 'globe', title: 'bqCardChOnline', sub: 'bqCardChOnlineSub' },
  { channel: 'instore', icon: 'shopping-bag', title: 'bqCardChInstore', sub: 'bqCardChInstoreSub' },
];

/** Where the card can be used. */
export function CardChannels({ card, actions }: { card: BankCard; actions: CardActions }) {
  const t = useT();
  const { id, status, channels } = card;
  // `running` may name an action of another card or the issuing of a new one. While it is set both
  // switches are disabled, but only the row whose own name matches shows a spinner.
  const { running, run, setCards } = actions;

  // The name must be built exactly as the one compared for `loading` below, such as `online 42`
  // for card 42. Only the pressed channel is sent, as in `{ online: true }`.
  const setChannel = (channel: CardChannel, isOn: boolean) =>
    run(`${channel} ${id}`, async () => {
      // A rejected call skips both the list update and the toast after it.
      setCards(await Bank.setCardChannels(id, { [channel]: isOn }));
      toast.show(t('bqCardChSaved'));
    });

  return (
    <View>
      <SectionTitle>{t('bqCardChannels')}</SectionTitle>
      <Panel flush>
        {CHANNELS.map(({ channel, icon, title, sub }, index) => (
          <SwitchRow
            key={channel}
            isFirst={index === 0}
            icon={icon}
            title={t(title)}
            sub={t(sub)}
            value={channels[channel]}
            loading={running === `${channel} ${id}`}
            disabled={running !== undefined || status === 'blocked'}
            onChange={(isOn) => setChannel(channel, isOn)}
          />
        ))}
        <View style={[s.row, s.ruled, styles.atm]}>
          <IconBubble name="dollar-sign" size={36} />
          <Text style={[s.small, s.grow]}>{t('bqCardChAtmOff')}</Text>
          <Icon name="x" size={18} color={B.mute} />
        </View>
      </Panel>
    </View>
  );
}

const styles = StyleSheet.create({
  atm: { paddingHorizontal: 14, paddingVertical: 10 },
});
