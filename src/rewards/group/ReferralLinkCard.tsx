/*
 * Shows a member's invite link with buttons to copy and share it, or a placeholder while there is
 * none. `ReferralLinkCard` chooses the state: a link goes to `ReadyLink`, no link after settling
 * gives a text with a retry button, and no link before that gives a spinner. The member reads
 * `shortUrl`, but `fullUrl` is what gets copied and shared.
 */
import { requireCustomUsername } from '@/accounts/profile/requireCustomUsername';
import { track } from '@/config/analytics/track';
import { sectionTag } from '@/config/buildSwitches';
import { phoneNumber } from '@/core/format/phoneNumber';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { share } from '@/platform/share';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { pair } from '@/ui/buttons/pair';
import { Card } from '@/ui/Card';
import { copyWithToast } from '@/ui/copyWithToast';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { InviteLink } from './buildInviteLink';
import { linkStrings } from './linkStrings';

interface Props {
  /**
   * Null both before a link is known and when none could be had; `linkSettled` tells the two
   * apart.
   */
  link: InviteLink | null;
  /** False while the page still tries to get a link. */
  linkSettled: boolean;
  onRetry: () => void;
}

/**
 * Each count picks its own wording. Only exactly 1 takes the singular, so 0 reads as a plural.
 */
function Counts({ clicks, signups }: { clicks: number; signups: number }) {
  const strings = usePack(linkStrings);
  const clicksText = clicks === 1 ? strings.mgClicksOne : strings.mgClicksMany;
  const signupsText = signups === 1 ? strings.mgSignupsOne : strings.mgSignupsMany;
  return (
    <Typography variant="caption">
      {`${fill(clicksText, { n: phoneNumber(clicks) })} · ${fill(signupsText, { n: phoneNumber(signups) })}`}
    </Typography>
  );
}

/**
 * The counts appear only when both are known. The test is against undefined, so a count of 0 is
 * still shown.
 */
function ReadyLink({ link: { fullUrl, shortUrl, clicks, signups } }: { link: InviteLink }) {
  const strings = usePack(linkStrings);
  const user = useCurrentUser();

  // Copying works without the username check that sharing makes.
  function copy() {
    track('REFERRAL_LINK_COPY');
    copyWithToast(fullUrl, strings.mgLinkCopied);
  }

  const sharing = useSubmit(async () => {
    // Leaves before the event is tracked, so a share stopped here is not counted.
    if (!requireCustomUsername(user)) return;
    track('REFERRAL_LINK_SHARE');
    // Caught here so that a closed sheet does not reach `useSubmit` as an error. The event is
    // tracked by then, so it also counts shares that were called off.
    await share.text({ message: `${strings.mgSharePitch}\n${fullUrl}` }).catch(() => {
      // Closing the share sheet also counts as a failure.
    });
  });

  return (
    <>
      <Typography variant="eyebrow" color="redText">
        {sectionTag(strings.mgYourReferral)}
      </Typography>
      <Typography variant="heading" numberOfLines={2} style={styles.link}>
        {shortUrl}
      </Typography>
      {clicks !== undefined && signups !== undefined && <Counts clicks={clicks} signups={signups} />}
      <View style={pair.row}>
        <BrandButton small variant="ghost" title={strings.mgCopy} onPress={copy} style={pair.half} />
        <BrandButton small title={strings.mgShare} onPress={() => sharing.submit()} style={pair.half} />
      </View>
    </>
  );
}

export function ReferralLinkCard({ link, linkSettled, onRetry }: Props) {
  const strings = usePack(linkStrings);
  // A link wins over `linkSettled`, so one that is already known shows at once while a refresh
  // still runs.
  if (link) {
    return (
      <Card style={styles.card}>
        <ReadyLink link={link} />
      </Card>
    );
  }
  return (
    <Card style={styles.card}>
      <Typography variant="eyebrow" color="redText">
        {`CORVANTA · ${strings.mgYourInvite}`}
      </Typography>
      {linkSettled ? (
        <>
          <AntonText size={20}>{strings.mgInvitePending}</AntonText>
          <Typography color="mute">{strings.mgInvitePendingBody}</Typography>
          <BrandButton
            small
            variant="ghost"
            title={strings.mgRefresh}
            accessibilityLabel={strings.mgRetryInviteA11y}
            onPress={onRetry}
          />
        </>
      ) : (
        <View style={styles.waiting}>
          <ActivityIndicator color={P.red} />
          <Typography color="mute">{strings.mgGeneratingLink}</Typography>
        </View>
      )}
    </Card>
  );
}

/**
 * `link` is set left to right so that an address keeps its order in a right-to-left layout.
 */
const styles = StyleSheet.create({
  card: { gap: 10 },
  link: { writingDirection: 'ltr' },
  waiting: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
