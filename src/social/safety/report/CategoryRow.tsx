/*
 * Draws one reason for a report as a radio row with an info button beside it. The row holds no
 * choice of its own: the parent says whether it is chosen and gets both presses back.
 */
import { usePack } from '@/i18n/usePack';
import { IconButton } from '@/ui/buttons/IconButton';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { ReportCategory } from './reportCategories';
import { reportStrings } from './reportStrings';

interface Props {
  category: ReportCategory;
  isChosen: boolean;
  onChoose: () => void;
  /**
   * Separate from onChoose, so that a member can read about a reason without picking it.
   */
  onExplain: () => void;
}

export function CategoryRow({ category: { label, urgent }, isChosen, onChoose, onExplain }: Props) {
  const strings = usePack(reportStrings);
  // The info button stands outside the checkbox, so a press on it does not choose the row. An
  // urgent reason is marked in red and with a tag, and the tag's text is also handed to the
  // checkbox as spoken.
  return (
    <View style={[styles.row, isChosen && styles.chosen]}>
      <Checkbox
        radio
        label={strings[label]}
        spoken={urgent ? strings.reportUrgent : undefined}
        checked={isChosen}
        onChange={onChoose}
        style={styles.fill}
      >
        <View style={styles.words}>
          <Typography color={urgent ? 'redText' : 'ink'} style={styles.label}>
            {strings[label]}
          </Typography>
          {urgent && <Tag tone="danger" label={strings.reportUrgent} />}
        </View>
      </Checkbox>
      <IconButton icon="info" size={18} color={P.mute} label={strings.reportInfo} onPress={onExplain} />
    </View>
  );
}

/**
 * With 200 points for the words and a tag of 60, the label's 150, the gap of 8 and the tag need
 * 218, so the tag wraps.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: 5, paddingStart: 14, flexDirection: 'row', alignItems: 'center' },
  chosen: { backgroundColor: P.surfaceAlt },
  fill: { flex: 1 },
  // The mark goes below a label that it would leave too little room.
  words: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  label: { flexGrow: 1, flexShrink: 1, flexBasis: 150 },
});
