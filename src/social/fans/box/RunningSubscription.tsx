/*
 * Shows until when a subscription is paid, and lets the member turn its renewal on or off or send
 * a tip. The renewal state comes from the props and is not copied here. After a successful switch
 * the new value goes up through the callback, and the button's title follows when it comes back
 * down.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import type { SubscriptionState } from '@/social/fans/CreatorCard';
import { fansStrings } from '@/social/fans/fansStrings';
import { deviceDate } from '@/social/fans/fansTexts';
import { chooseRenewal, renewalError } from '@/social/fans/renewal';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

interface Props {
  userId: string;
  subscription: SubscriptionState;
  /**
   * Receives the new value, not the one that was replaced.
   */
  onRenewal: (autoRenew: boolean) => void;
  onTip: () => void;
}

export function RunningSubscription({
  userId,
  subscription: { autoRenew, periodEnd, status },
  onRenewal,
  onTip,
}: Props) {
  const strings = usePack(fansStrings);
  // The order keeps the screen honest: the callback runs after the request has succeeded. With
  // autoRenew true, false is sent and then reported; if the request fails, the old state stays and
  // a toast tells why.
  const renewal = useSubmit(
    async () => {
      await chooseRenewal(userId, !autoRenew);
      onRenewal(!autoRenew);
    },
    (error) => toast.show(renewalError(error)),
  );

  return (
    <>
      <Typography variant="strong">{`✅ ${fill(strings.faSubscribedUntil, { date: deviceDate(periodEnd) })}`}</Typography>
      {status === 'past_due' && <Typography color="redText">{strings.faPastDue}</Typography>}
      <View style={styles.actions}>
        <BrandButton
          small
          variant="ghost"
          title={autoRenew ? strings.faRenewOff : strings.faRenewOn}
          loading={renewal.busy}
          onPress={() => renewal.submit()}
          style={styles.action}
        />
        <BrandButton small variant="ghost" title={strings.faTip} onPress={onTip} style={styles.action} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  action: { flexGrow: 1 },
});
