/*
 * Lets a member pick one reason from the fixed categories and send it. The choice can be made in a
 * row or in the explaining sheet, and both set the same state. useReportSubmit does the sending;
 * the page hands it the chosen category, passes it to the screen as sending, and covers the page
 * with a loader while it is busy.
 */
import { useEffect, useState } from 'react';

import { hideLoader } from '@/core/store/slices/loaderSlice';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { usePack } from '@/i18n/usePack';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { CustomLoader } from '@/ui/states/CustomLoader';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { CategoryRow } from './CategoryRow';
import { CategorySheet } from './CategorySheet';
import { REPORT_CATEGORIES, type ReportCategory } from './reportCategories';
import { reportStrings } from './reportStrings';
import { useReportSubmit } from './useReportSubmit';

/** Reports a post, a story or a comment. */
export function ReportPage() {
  const dispatch = useAppDispatch();
  const strings = usePack(reportStrings);
  const [chosen, setChosen] = useState<ReportCategory>();
  // Kept apart from the choice: opening or closing an explanation leaves the chosen reason as it
  // was.
  const [explained, setExplained] = useState<ReportCategory>();
  const report = useReportSubmit();

  // Hides a loader that is still showing when this page opens. The void matters: React takes what
  // an effect returns for its cleanup, and the result of a dispatch is not one.
  useEffect(() => void dispatch(hideLoader()), [dispatch]);

  // The button is disabled until a reason is chosen; the check inside onPress also tells the
  // compiler that chosen is defined. A row counts as chosen by object identity, which works
  // because the rows and the sheet pass around the very entries of REPORT_CATEGORIES. A copy with
  // the same id would leave the row unmarked.
  return (
    <>
      <BrandScreen
        title={strings.reportContent}
        eyebrow={strings.reportEyebrow}
        sending={report}
        contentStyle={styles.page}
        footer={
          <BrandButton
            title={strings.reportContent}
            disabled={!chosen}
            onPress={() => chosen && report.submit(chosen)}
          />
        }
      >
        <View style={styles.intro}>
          <Icon name="alert-triangle" size={26} color={P.onYellow} />
          <AntonText size={24} numberOfLines={3} style={styles.question}>
            {strings.wouldYouReport}
          </AntonText>
          <Typography color="onYellow" numberOfLines={4}>
            {strings.reasonReport}
          </Typography>
        </View>
        <Typography variant="eyebrow">{strings.selectReason}</Typography>
        <View style={styles.categories}>
          {REPORT_CATEGORIES.map((category) => (
            <CategoryRow
              key={category.id}
              category={category}
              isChosen={category === chosen}
              onChoose={() => setChosen(category)}
              onExplain={() => setExplained(category)}
            />
          ))}
        </View>
      </BrandScreen>
      <CategorySheet category={explained} onChoose={setChosen} onClose={() => setExplained(undefined)} />
      {report.busy && <CustomLoader />}
    </>
  );
}

/**
 * The hidden overflow clips the background of a chosen first or last row to the rounded corners of
 * the list.
 */
const styles = StyleSheet.create({
  page: { gap: 12 },
  intro: {
    alignItems: 'flex-start',
    gap: 6,
    padding: 16,
    marginBottom: 6,
    borderRadius: 16,
    backgroundColor: P.yellow,
  },
  question: { color: P.onYellow, textTransform: 'uppercase' },
  categories: { overflow: 'hidden', borderRadius: 16, backgroundColor: P.surface },
});
