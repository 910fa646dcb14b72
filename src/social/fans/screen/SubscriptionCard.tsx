/*
 * Shows one subscription with its terms and one button that fits its state: an active one can have
 * its renewal switched, an ended one leads to the creator's profile. The switch goes through
 * `chooseRenewal`, and `onRenewal` then hands the new value to the parent, which holds the data.
 * The card keeps no copy of the setting.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import type { FanSubscription } from '@/social/fans/CreatorCard';
import { fansStrings } from '@/social/fans/fansStrings';
import { fansStyles } from '@/social/fans/fansStyles';
import { deviceDate, eur, type FansStrings } from '@/social/fans/fansTexts';
import { chooseRenewal, renewalError } from '@/social/fans/renewal';
import { openProfile } from '@/social/post/postNavigation';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { Avatar } from '@/ui/images/Avatar';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

interface Props {
  subscription: FanSubscription;
  /**
   * Called with the new value after `chooseRenewal` has resolved, and not when it fails.
   */
  onRenewal: (autoRenew: boolean) => void;
}

/**
 * The same `periodEnd` reads as the day of renewal or as the last day, depending on `autoRenew`.
 * An ended subscription shows neither date nor price.
 */
function termsOf({ active, autoRenew, periodEnd, priceEur, token }: FanSubscription, strings: FansStrings) {
  if (!active) return strings.faExpired;
  const period = fill(autoRenew ? strings.faRenewsOn : strings.faEndsOn, { date: deviceDate(periodEnd) });
  return `${period} · ${eur(priceEur)}/${strings.faPerMonth} · ${token}`;
}

export function SubscriptionCard({ subscription, onRenewal }: Props) {
  const strings = usePack(fansStrings);
  const { creatorId, avatar, name, username, active, autoRenew, status } = subscription;
  const open = () => openProfile(creatorId);
  const renewal = useSubmit(
    async () => {
      // Sends the opposite of what is on show, which is what the button's title offers: with
      // `autoRenew` true the title is `faCancelRenew` and false is sent.
      await chooseRenewal(creatorId, !autoRenew);
      // A failure skips this line and ends in the toast, so the card is not changed by a choice
      // that did not go through.
      onRenewal(!autoRenew);
    },
    (error) => toast.show(renewalError(error)),
  );

  return (
    <Card style={fansStyles.stack}>
      <ListRow
        chevron
        title={name ?? username}
        subtitle={`@${username}`}
        leading={<Avatar uri={avatar} />}
        onPress={open}
      />
      <Typography color="mute">{termsOf(subscription, strings)}</Typography>
      {status === 'past_due' && <Typography color="redText">{strings.faPastDue}</Typography>}
      {active ? (
        <BrandButton
          small
          variant="ghost"
          title={autoRenew ? strings.faCancelRenew : strings.faRenew}
          loading={renewal.busy}
          onPress={() => renewal.submit()}
        />
      ) : (
        <BrandButton small title={strings.faSubscribeAgain} onPress={open} />
      )}
    </Card>
  );
}
