/*
 * Closes a live with a badge, a title, the figures for what came in and the top list. One load
 * feeds all of it: its status decides between the loading state and the figures, its data fills
 * the tiles, and the load as a whole goes on to TopList. The way out offered here is the Done
 * button in the footer, which calls onDone.
 */
import { amountText, TopList } from '@/calls/live/gifts/TopList';
import { fetchGiftSummary } from '@/calls/live/liveApi';
import { liveStrings } from '@/calls/live/liveStrings';
import { LiveBadge } from '@/calls/live/stage/LiveBadge';
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { FigureTile } from '@/ui/FigureTile';
import { CvqLogo } from '@/ui/marks/CvqLogo';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { LoadingState } from '@/ui/states/LoadingState';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';

/**
 * Stands in a tile when its figure did not arrive, so that a failed load is not read as zero gifts
 * or zero earned.
 */
const UNKNOWN = '–';

/** What a live has brought, once it is over. */
export function LiveSummary({ liveId, onDone }: { liveId: string; onDone: () => void }) {
  const common = useStrings();
  const strings = usePack(liveStrings);
  // EarnedBadge sends the same request under the key 'live-earned', so the two loads are told
  // apart by name.
  const summary = useLoad(['live-summary', liveId], (signal) => fetchGiftSummary(liveId, signal));
  // Any status but 'loading' leads to the figures, even one without data. That is why both tiles
  // check data before they format it.
  const { data, status } = summary;
  return (
    <BrandScreen
      title=""
      showBack={false}
      footer={<BrandButton title={common.Done} onPress={onDone} />}
      contentStyle={styles.content}
    >
      <View style={styles.badge}>
        <LiveBadge label={strings.liveSummaryBadge} />
      </View>
      <AntonText role="heading" size={34} style={styles.title}>
        {strings.liveSummaryTitle}
      </AntonText>
      {status === 'loading' ? (
        <LoadingState />
      ) : (
        <>
          <View style={styles.figures}>
            {isCryptoRewardsEnabled() && (
              <FigureTile
                label={strings.liveSummaryEarned}
                value={data ? amountText(data.earned) : UNKNOWN}
                unit="vCVQ"
                mark={<CvqLogo size={26} />}
              />
            )}
            <FigureTile
              label={strings.liveSummaryGifts}
              value={data ? amountText(data.gifts) : UNKNOWN}
              mark={<Text style={styles.gift}>🎁</Text>}
            />
          </View>
          <Typography role="heading" variant="heading">
            {strings.giftTopTitle}
          </Typography>
          <TopList summary={summary} />
        </>
      )}
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14 },
  badge: { flexDirection: 'row' },
  title: { textTransform: 'uppercase' },
  figures: { flexDirection: 'row', gap: 12 },
  gift: { fontSize: 22, lineHeight: 28 },
});
