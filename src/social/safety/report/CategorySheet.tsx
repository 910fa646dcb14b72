/*
 * Explains one report category in a sheet and lets the member choose it from there. The parent
 * owns the category: setting it opens the sheet, and onClose must clear it again.
 */
import { usePack } from '@/i18n/usePack';
import { useLastPresent } from '@/lib/useLastPresent';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Tag } from '@/ui/marks/Tag';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import type { ReportCategory } from './reportCategories';
import { reportStrings } from './reportStrings';

interface Props {
  /** The sheet shows while there is one. */
  category: ReportCategory | undefined;
  onChoose: (category: ReportCategory) => void;
  onClose: () => void;
}

export function CategorySheet({ category, onChoose, onClose }: Props) {
  const strings = usePack(reportStrings);
  // Keeps the last category after the parent has cleared it, so the sheet still has a title and
  // text while visible is already false.
  const shown = useLastPresent(category);
  // Nothing has been explained yet, so there is nothing to draw.
  if (!shown) return null;

  // Passes on the shown category, which is defined here, whereas the prop may not be. Choosing
  // does not close the sheet by itself, hence the second call.
  const choose = () => {
    onChoose(shown);
    onClose();
  };

  return (
    <Sheet
      visible={category !== undefined}
      title={strings[shown.label]}
      onClose={onClose}
      contentStyle={styles.content}
      footer={<BrandButton variant="secondary" title={strings.reportChoose} onPress={choose} />}
    >
      {shown.urgent && <Tag tone="danger" label={strings.reportUrgentHidden} />}
      <Typography variant="eyebrow">{strings.titleReport}</Typography>
      <Typography>{strings[shown.info]}</Typography>
    </Sheet>
  );
}

const styles = StyleSheet.create({ content: { gap: 10 } });
