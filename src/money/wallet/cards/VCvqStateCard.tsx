/*
 * Shows the member's vCVQ amount with three actions: sending, swapping and withdrawing. The claim
 * status and the rewards balance are loaded separately and, together with the user, go through
 * shownVcvq, which decides on the amount and on whether there is a card at all. Sending can lead
 * to another screen, whereas the other two actions answer with a toast. Every tap is tracked
 * before its switch is looked at.
 */
import { track } from '@/config/analytics/track';
import {
  isCryptoRewardsEnabled,
  isNetworkV3Enabled,
  isSendVcvqInternalLive,
  isSwapVcvqToCvqLive,
  isWithdrawVcvqLive,
} from '@/config/buildSwitches';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { getCvqClaimStatus } from '@/money/keys/voucherApi';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { getV3Vcvq } from '@/rewards/client/getV3Vcvq';
import { Card } from '@/ui/Card';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { payCardStrings } from './payCardStrings';
import { shownVcvq } from './shownVcvq';
import { VcvqAction } from './VcvqAction';

/** These two only announce themselves, also once their switch is on. */
const ANNOUNCED_ACTIONS = [
  {
    label: 'vcvqSwapToCvq',
    event: 'VCVQ_SWAP_TO_CVQ_PRESS',
    isLive: isSwapVcvqToCvqLive,
    wiring: 'vcvqSwapWiring',
    soon: 'vcvqSwapSoon',
  },
  {
    label: 'vcvqWithdraw',
    event: 'VCVQ_WITHDRAW_PRESS',
    isLive: isWithdrawVcvqLive,
    wiring: 'vcvqWithdrawWiring',
    soon: 'vcvqWithdrawSoon',
  },
] as const;

/** The host raises `refreshCount` to have the balance read again. */
export function VCvqStateCard({ refreshCount = 0 }: { refreshCount?: number }) {
  const strings = usePack(payCardStrings);
  const user = useCurrentUser();
  const claim = useLoad(['vcvq-claim-status'], getCvqClaimStatus);
  // The balance has a key only while the V3 switch is on. As long as rewards.data is missing,
  // shownVcvq falls back to the claimed token: '1234.99' shows as '1,234', while a rewards balance
  // of 12.9 would show as '12'.
  const rewards = useLoad(isNetworkV3Enabled() ? ['v3-vcvq'] : null, getV3Vcvq);
  // Both sources are read again, since either can change the amount. Only a change of the count
  // matters, not its value.
  useOnChange(refreshCount, () => Promise.all([claim.reload(), rewards.reload()]));

  const amount = shownVcvq({ user, claim: claim.data, rewards: rewards.data });
  // This return has to stay below the hooks, which React needs to run in the same order on each
  // render.
  if (!isCryptoRewardsEnabled() || amount === null) return null;
  // Any state but 'active' is labelled dormant. Without rewards data there is no tag, so a missing
  // balance is not taken for a dormant one.
  const isActive = rewards.data?.activationState === 'active';

  // The button is drawn as live whatever the switch says; the switch is read at the tap and picks
  // between the send screen and a toast.
  function send() {
    track('VCVQ_SEND_PRESS');
    if (isSendVcvqInternalLive()) navigate(screens.walletSendInternal);
    else toast.show(strings.vcvqSendSoon, toast.LONG);
  }

  // The switch changes only the message: 'almost ready' when on, 'coming soon' when off.
  function announce({ event, isLive, wiring, soon }: (typeof ANNOUNCED_ACTIONS)[number]) {
    track(event);
    toast.show(strings[isLive() ? wiring : soon], toast.LONG);
  }

  return (
    <Card style={styles.card}>
      <View>
        <Typography variant="eyebrow" color="redText">
          {strings.vcvqTag}
        </Typography>
        <View style={styles.balance}>
          <AntonText
            size={40}
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.6}
            style={styles.amount}
          >
            {amount}
          </AntonText>
          <Typography variant="heading">vCVQ</Typography>
        </View>
        <Typography variant="caption">{fill(strings.onchainValue, { amount })}</Typography>
      </View>
      {rewards.data && (
        <Tag label={isActive ? strings.active : strings.dormant} tone={isActive ? 'success' : 'warning'} />
      )}
      <VcvqAction label={strings.vcvqSend} note={strings.noFee} live onPress={send} />
      {ANNOUNCED_ACTIONS.map((action) => (
        <VcvqAction
          key={action.label}
          label={strings[action.label]}
          note={action.isLive() ? strings.fee : strings.soon}
          live={action.isLive()}
          onPress={() => announce(action)}
        />
      ))}
    </Card>
  );
}

/**
 * The amount may shrink, so a long number gives way and leaves room for the unit beside it.
 */
const styles = StyleSheet.create({
  card: { gap: 8 },
  balance: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  amount: { flexShrink: 1 },
});
