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
import { rankCardStrings } from '@/rewards/rank/rankCardStrings';
import { localizeRankName, rankTierName } from '@/rewards/rank/rankNames';
import { RankProgressCard } from '@/rewards/rank/RankProgressCard';
import { localizeRankRequirement } from '@/rewards/rank/rankRequirement';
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

const PLATFORM_COUNT = 7;

function useNextRank({ snapshot, graph }: MyGroup): string | null {
  const ranks = usePack(rankStrings);
  const requirements = usePack(rankCardStrings);
  // Without a rank, having no next one is not the top.
  if (snapshot?.rank?.rank) {
    const { next } = snapshot.rank;
    const name = localizeRankName(ranks, next?.rank.name);
    return next && name ? `${name} · ${localizeRankRequirement(requirements, next.requirement)}` : null;
  }
  const { next, gap } = distanceToNextRank((graph ?? emptySocialGraphSnapshot()).metrics);
  if (next === null || !gap) return null;
  return `${rankTierName(ranks, next)} · ${phoneNumber(gap.have)} / ${phoneNumber(gap.need)}`;
}

function Hero({ group }: { group: MyGroup }) {
  const strings = usePack(groupStrings);
  const name = useNextRank(group);
  const earned = group.snapshot?.vcvq?.balance ?? group.graph?.cumRewardsCvq;
  return (
    <InkCard
      tag={strings.earned}
      {...(isCryptoRewardsEnabled() && {
        amount: earned === undefined ? '—' : phoneNumber(earned, 2),
        unit: 'vCVQ',
      })}
    >
      <Typography color="onInkBg">
        {name ? fill(strings.nextRank, { name }) : `♛ ${strings.topRank}`}
      </Typography>
    </InkCard>
  );
}

function Levels({ group }: { group: MyGroup }) {
  const strings = usePack(groupStrings);
  const levels = group.snapshot?.network.levels ?? [];
  const largest = Math.max(1, ...levels.map(({ count }) => count));
  if (levels.length === 0) return null;
  return (
    <Card style={styles.levels}>
      <Typography variant="eyebrow">{strings.levels}</Typography>
      {levels.map(({ level, count, qv }) => {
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
  return <ListRow {...row} chevron leading={<Icon name={icon} size={22} color={P.redText} />} />;
}

function Ways({ group: { snapshot, platforms } }: { group: MyGroup }) {
  const strings = usePack(groupStrings);
  const connected = platforms?.filter((platform) => platform.connected).length ?? 0;
  const hasFairLaunch = useFeature('fairlaunchScreen');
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

interface Props {
  group: MyGroup;
  /** How often the page was refreshed since it opened. */
  refreshes: number;
  onRefresh: () => void;
}

/** The page above the direct referrals. */
export function GroupHeader({ group, refreshes, onRefresh }: Props) {
  const common = useStrings();
  const strings = usePack(groupStrings);
  const { snapshot, graph, link, isLinkSettled, sync, isSessionDead } = group;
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
      <RankProgressCard refreshes={refreshes} />
      <LevelTreeCard
        levels={snapshot?.network.levels}
        fallbackGroup={(graph ?? emptySocialGraphSnapshot()).group}
      />
      <Ways group={group} />
      <Levels group={group} />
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

const styles = StyleSheet.create({
  header: { gap: 14, paddingBottom: 8 },
  levels: { gap: 10 },
  level: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  levelName: { width: 64 },
  bar: { flex: 1 },
  volume: { minWidth: 48, textAlign: 'end' },
});
