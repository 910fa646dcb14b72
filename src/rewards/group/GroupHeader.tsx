/*
 * Builds the parts of the group page that stand above and below the list of direct referrals. Both
 * take one MyGroup, whose parts may arrive separately: the snapshot of the rewards service, the
 * social graph, the referral link and the connected platforms. Where the snapshot has no value the
 * graph fills in, and where both are missing the cards show a neutral state. GroupHeader holds the
 * notices, the earnings and the link, with onRefresh as the common way to try again, and
 * GroupDetails holds progress, levels and the links to other screens.
 */
import type { ComponentProps } from 'react';

import { useFeature } from '@/config/appConfigStore';
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { phoneNumber } from '@/core/format/phoneNumber';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { InkCard } from '@/rewards/InkCard';
import { rankTierName } from '@/rewards/rank/rankNames';
import { RankProgressCard } from '@/rewards/rank/RankProgressCard';
import { rankStrings } from '@/rewards/rank/rankStrings';
import { distanceToNextRank } from '@/rewards/referral/rankLadder';
import { emptySocialGraphSnapshot } from '@/rewards/referral/socialGraph';
import { volumeText } from '@/rewards/volumeText';
import { TextButton } from '@/ui/buttons/TextButton';
import { Card } from '@/ui/Card';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Notice } from '@/ui/states/Notice';
import { ProgressBar } from '@/ui/states/ProgressBar';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { MyGroup } from './createGroupLoader';
import { groupStrings } from './groupStrings';
import { InviterPromptCard } from './InviterPromptCard';
import { LevelTreeCard } from './LevelTreeCard';
import { ReferralLinkCard } from './ReferralLinkCard';

/**
 * The total in the text about connected platforms. It is fixed here and does not follow the length
 * of the loaded list.
 */
const PLATFORM_COUNT = 7;

/** For a member whom the rewards service gives no rank yet. Else its own card tells what comes next. */
function NextRank({ graph }: Pick<MyGroup, 'graph'>) {
  const strings = usePack(groupStrings);
  const ranks = usePack(rankStrings);
  // Without a graph the distance is worked out from empty metrics, as for a member who has nobody
  // yet.
  const { next, gap } = distanceToNextRank((graph ?? emptySocialGraphSnapshot()).metrics);
  // next is compared with null because 0 is a tier number too. With 3 of 5 reached the text is the
  // tier name followed by 3 / 5. Without a next tier or a gap, name is null and the top rank text
  // is shown.
  const name =
    next !== null && gap
      ? `${rankTierName(ranks, next)} · ${phoneNumber(gap.have)} / ${phoneNumber(gap.need)}`
      : null;
  return (
    <Typography color="onInkBg">
      {name ? fill(strings.nextRank, { name }) : `♛ ${strings.topRank}`}
    </Typography>
  );
}

function Hero({ group }: { group: MyGroup }) {
  const strings = usePack(groupStrings);
  // The balance of the rewards service comes first and the figure of the graph is the fallback. A
  // balance of 0 is kept, since ?? passes over only null and undefined. If neither is known the
  // card shows a dash and not a zero.
  const earned = group.snapshot?.vcvq?.balance ?? group.graph?.cumRewardsCvq;
  return (
    <InkCard
      tag={strings.earned}
      {...(isCryptoRewardsEnabled() && {
        amount: earned === undefined ? '—' : phoneNumber(earned, 2),
        unit: 'vCVQ',
      })}
    >
      {/* Before the count, everybody would be at the foot of the ladder. */}
      {group.isCounted && !group.snapshot?.rank?.rank && <NextRank graph={group.graph} />}
    </InkCard>
  );
}

function Levels({ group }: { group: MyGroup }) {
  const strings = usePack(groupStrings);
  const levels = group.snapshot?.network.levels ?? [];
  // Bars are measured against the fullest level: counts of 4, 10 and 2 fill 0.4, 1 and 0.2. The 1
  // keeps the divisor above zero when each level is empty.
  const largest = Math.max(1, ...levels.map(({ count }) => count));
  // This return must stay below usePack, because hooks have to run in the same order on each
  // render.
  if (levels.length === 0) return null;
  return (
    <Card style={styles.levels}>
      <Typography variant="eyebrow">{strings.levels}</Typography>
      {levels.map(({ level, count, qv }) => {
        // The same text names the row and labels its bar, so the bar can be understood without
        // seeing the text beside it.
        const label = fill(strings.level, { n: level });
        return (
          <View key={level} style={styles.level}>
            <Typography variant="caption" style={styles.levelName}>
              {label}
            </Typography>
            <ProgressBar label={label} progress={count / largest} style={styles.bar} />
            <Typography variant="strong">{phoneNumber(count)}</Typography>
            <Typography variant="caption" style={styles.volume}>
              {volumeText(qv)}
            </Typography>
          </View>
        );
      })}
    </Card>
  );
}

function Way({ icon, ...row }: ComponentProps<typeof ListRow> & { icon: IconName }) {
  // The chevron and the icon come after the spread, so they win over the same props from a caller.
  return <ListRow {...row} chevron leading={<Icon name={icon} size={22} color={P.redText} />} />;
}

/**
 * Lists the screens that can be reached from the group page. The chat row needs a room and the
 * fair launch row needs its feature to be on. The others are always there.
 */
function Ways({ group: { snapshot, platforms } }: { group: MyGroup }) {
  const strings = usePack(groupStrings);
  // Platforms that are not loaded count as none connected, so the last row invites the member to
  // connect. With 3 connected it gives 3 of 7 instead.
  const connected = platforms?.filter((platform) => platform.connected).length ?? 0;
  const hasFairLaunch = useFeature('fairlaunchScreen');
  // The row is left out only when the id is undefined, so a room with the id 0 would still be
  // offered.
  const roomId = snapshot?.chat?.roomId;
  return (
    <Card>
      {roomId !== undefined && (
        <Way
          icon="message-circle"
          title={strings.chat}
          subtitle={strings.chatBody}
          onPress={() => navigate(screens.GroupChatMessage, { idRoom: roomId })}
        />
      )}
      <Way
        icon="check-square"
        title={strings.tasks}
        subtitle={strings.tasksBody}
        onPress={() => navigate(screens.onboardingLadder)}
      />
      <Way
        icon="bar-chart-2"
        title={strings.stats}
        subtitle={strings.statsBody}
        onPress={() => navigate(screens.dashboardStats)}
      />
      <Way
        icon="activity"
        title={strings.feed}
        subtitle={strings.feedBody}
        onPress={() => navigate(screens.rewardsFeed)}
      />
      {hasFairLaunch && (
        <Way
          icon="trending-up"
          title={strings.fairLaunch}
          subtitle={strings.fairLaunchBody}
          onPress={() => navigate(screens.fairLaunchDashboard)}
        />
      )}
      <Way
        icon="award"
        title={strings.ambassadors}
        subtitle={strings.ambassadorsBody}
        onPress={() => navigate(screens.foundingAmbassador)}
      />
      <Way
        icon="share-2"
        title={connected > 0 ? strings.connectTitle : strings.connect}
        subtitle={
          connected > 0
            ? fill(strings.connected, { n: connected, total: PLATFORM_COUNT })
            : strings.connectBody
        }
        onPress={() => navigate(screens.connectSocials)}
      />
    </Card>
  );
}

interface DetailsProps {
  group: MyGroup;
  /** How often the page was refreshed since it opened. */
  refreshes: number;
}

/** The page below the direct referrals. */
export function GroupDetails({ group, refreshes }: DetailsProps) {
  const { snapshot, graph } = group;
  // RankProgressCard gets nothing from the group, so the refresh count is how it learns that the
  // page was refreshed. LevelTreeCard gets the levels of the snapshot, which may be undefined,
  // together with the group from the graph to fall back on.
  return (
    <View style={styles.details}>
      <RankProgressCard refreshes={refreshes} />
      <LevelTreeCard
        levels={snapshot?.network.levels}
        fallbackGroup={(graph ?? emptySocialGraphSnapshot()).group}
      />
      <Ways group={group} />
      <Levels group={group} />
    </View>
  );
}

/** The page above the direct referrals. */
export function GroupHeader({ group, onRefresh }: { group: MyGroup; onRefresh: () => void }) {
  const common = useStrings();
  const strings = usePack(groupStrings);
  // sync is also used as a key into the strings, so each state other than idle needs a text of the
  // same name in groupStrings.
  const { snapshot, link, isLinkSettled, sync, isSessionDead } = group;
  // The session notice, the link card and the inviter card all call onRefresh, so a retry or a
  // newly linked inviter reloads the page as a whole. The sync tag sits in a polite live region,
  // so a screen reader can announce it without cutting off other speech. The line about being
  // invited depends on uplineId being present.
  return (
    <View style={styles.header}>
      <Typography color="mute">{strings.subhead}</Typography>
      {isSessionDead && (
        <Notice tone="warning" title={strings.sessionTitle} message={strings.sessionBody}>
          <TextButton underlined title={common.retry} onPress={onRefresh} />
        </Notice>
      )}
      {sync !== 'idle' && (
        <View aria-live="polite">
          <Tag label={strings[sync]} tone={sync === 'failed' ? 'danger' : 'neutral'} />
        </View>
      )}
      <Hero group={group} />
      <ReferralLinkCard link={link} linkSettled={isLinkSettled} onRetry={onRefresh} />
      <InviterPromptCard onLinked={onRefresh} />
      <View>
        <Typography variant="eyebrow" role="heading">
          {strings.directs}
        </Typography>
        {snapshot?.referrals.uplineId !== undefined && (
          <Typography variant="caption">{strings.invited}</Typography>
        )}
      </View>
    </View>
  );
}

/**
 * levelName has a fixed width so that the bars of all levels start at the same place, and bar
 * takes up the space that is left.
 */
const styles = StyleSheet.create({
  header: { gap: 14, paddingBottom: 8 },
  details: { gap: 14, paddingTop: 14 },
  levels: { gap: 10 },
  level: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  levelName: { width: 64 },
  bar: { flex: 1 },
  volume: { minWidth: 48, textAlign: 'end' },
});
