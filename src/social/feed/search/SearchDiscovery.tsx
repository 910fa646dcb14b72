/*
 * Shows what can be searched for before anything is typed: the member's recent terms and the names
 * that are trending. The recent terms come from the parent, and picking, removing or clearing them
 * only calls back, so the list changes once new props arrive. The trending names are loaded here,
 * and that part shows a spinner, the names or nothing at all.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { feedStrings } from '@/social/feed/feedStrings';
import { Chip } from '@/ui/buttons/Chip';
import { IconButton } from '@/ui/buttons/IconButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { fetchTrendingNames } from './searchApi';

/**
 * Also decides whether the toggle is there: 6 recent terms show without it, while of 7 the last
 * one waits behind it.
 */
const COLLAPSED_COUNT = 6;

/**
 * The recent terms need all of these, the trending names only onPickTerm. The terms serve as row
 * keys, so recents must not hold the same one twice.
 */
interface Props {
  recents: string[];
  onPickTerm: (term: string) => void;
  onRemoveRecent: (term: string) => void;
  onClearRecents: () => void;
}

/**
 * With no recent terms the whole part is unmounted, heading and clear button included. Its
 * expanded state goes with it, so a list that fills again starts collapsed.
 */
export function SearchDiscovery(props: Props) {
  return (
    <View style={styles.block}>
      {props.recents.length > 0 && <RecentTerms {...props} />}
      <TrendingTerms onPickTerm={props.onPickTerm} />
    </View>
  );
}

function RecentTerms({ recents, onPickTerm, onRemoveRecent, onClearRecents }: Props) {
  const strings = usePack(feedStrings);
  // Kept here and not in the parent, as it changes only how many rows are drawn. Removing terms
  // until 6 are left takes the toggle away, and all of them show in either state.
  const [isExpanded, setExpanded] = useState(false);
  return (
    <>
      <View style={styles.heading}>
        <Typography role="heading" variant="strong">
          {strings.searchRecentTitle}
        </Typography>
        <TextButton title={strings.searchRecentClear} onPress={onClearRecents} />
      </View>
      {(isExpanded ? recents : recents.slice(0, COLLAPSED_COUNT)).map((term) => (
        <ListRow
          key={term}
          title={term}
          leading={<Icon name="clock" size={18} color={P.mute} />}
          action={
            <IconButton
              icon="x"
              size={18}
              color={P.mute}
              label={strings.searchRecentRemove}
              onPress={() => onRemoveRecent(term)}
            />
          }
          onPress={() => onPickTerm(term)}
        />
      ))}
      {recents.length > COLLAPSED_COUNT && (
        <Chip
          label={isExpanded ? strings.searchSeeLess : strings.searchSeeMore}
          trailingIcon={isExpanded ? 'chevron-up' : 'chevron-down'}
          onPress={() => setExpanded(!isExpanded)}
          style={styles.toggle}
        />
      )}
    </>
  );
}

function TrendingTerms({ onPickTerm }: Pick<Props, 'onPickTerm'>) {
  const common = useStrings();
  const strings = usePack(feedStrings);
  // The empty default covers a load that failed: with no data and a status other than 'loading',
  // the part leaves out its heading too, just as it does for an empty answer.
  const { data: names = [], status } = useLoad(['trending-names'], fetchTrendingNames);
  if (status === 'loading') return <ActivityIndicator aria-label={common.loading} style={styles.spinner} />;
  if (names.length === 0) return null;

  return (
    <>
      <View style={styles.heading}>
        <Typography role="heading" variant="strong">
          {strings.searchYouMayLike}
        </Typography>
      </View>
      <View style={styles.chips}>
        {names.map((name) => (
          <Chip key={name} icon="trending-up" label={name} onPress={() => onPickTerm(name)} />
        ))}
      </View>
    </>
  );
}

/**
 * The minimum height of the heading matters for the trending names, which have no button beside
 * the title to give the row its height.
 */
const styles = StyleSheet.create({
  block: { paddingHorizontal: 16, paddingTop: 4, paddingBottom: 12 },
  heading: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  toggle: { alignSelf: 'center' },
  spinner: { marginVertical: 24 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
