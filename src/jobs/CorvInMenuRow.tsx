/*
 * Draws the menu rows that lead to the member's professional profile and to the job board, the
 * latter with a count of new applications. Whether the section is on decides both if the badge is
 * loaded and if anything is drawn.
 */
import { useLoadWhile } from '@/lib/useLoadWhile';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { CorvIn } from './client/CorvIn';
import { useCorvInEnabled } from './embed/corvinSection';
import { CORVIN_BLUE } from './kit/corvinColors';
import { useCorvInStrings } from './kit/useCorvInStrings';
import { useJobStrings } from './kit/useJobStrings';

/**
 * The highest count written out: 99 shows as "99", 100 as "99+".
 */
const HIGHEST_COUNT = 99;

/** How many applications to the member's jobs are new. */
const Counter = ({ count }: { count: number }) => (
  <View style={styles.counter}>
    <Text style={styles.count}>{count > HIGHEST_COUNT ? `${HIGHEST_COUNT}+` : count}</Text>
  </View>
);

/** The menu's two ways into the professional section, while it is on. */
export function CorvInMenuRow() {
  const isOn = useCorvInEnabled();
  const isWatched = useIsWatched();
  const strings = useCorvInStrings();
  const jobStrings = useJobStrings();
  // This stands above the early return because hooks must run in the same order at every drawing.
  // The condition keeps the badge from being asked for while the section is off or the menu is out
  // of sight.
  const badge = useLoadWhile(isOn && isWatched, CorvIn.jobs.badge);
  if (!isOn) return null;

  // A badge that is not there counts as 0, and the counter is then left out, not drawn as "0".
  const count = badge?.newApplications ?? 0;
  return (
    <>
      <BrandRow icon="briefcase" label={strings.brand} onPress={() => navigate(screens.corvinProfile, {})} />
      <BrandRow
        icon="search"
        label={jobStrings.title}
        right={count > 0 && <Counter count={count} />}
        onPress={() => navigate(screens.corvinJobs)}
      />
    </>
  );
}

/**
 * The least width equals the height and the radius is half of it, so one digit sits in a circle
 * and "99+" stretches it into a pill.
 */
const styles = StyleSheet.create({
  counter: {
    minWidth: 22,
    height: 22,
    paddingHorizontal: 6,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CORVIN_BLUE,
  },
  count: { fontFamily: fonts.PoppinsSemiBold, fontSize: 12, lineHeight: 16, color: P.white },
});
