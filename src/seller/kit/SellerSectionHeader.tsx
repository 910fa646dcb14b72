import { forwardArrow } from '@/i18n/rtlFlip';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text, View } from '@/ui/primitives';

import { brand } from './brand';

interface Props {
  /** Not drawn: it names the section for screen readers. */
  title: string;
  viewAllLabel?: string;
  onPressViewAll?: () => void;
}

/** The link to all of a section, or just its distance from the one above. */
export function SellerSectionHeader({ title, viewAllLabel, onPressViewAll }: Props) {
  if (!viewAllLabel || !onPressViewAll) return <View style={SPACER} />;
  return (
    <View style={brand.sectionHeader}>
      <Touchable
        accessibilityLabel={`${title}: ${viewAllLabel}`}
        hitSlop={8}
        onPress={() => onPressViewAll()}
      >
        <Text style={brand.viewAll}>{`${viewAllLabel} ${forwardArrow()}`}</Text>
      </Touchable>
    </View>
  );
}

const SPACER = { height: 10 };
