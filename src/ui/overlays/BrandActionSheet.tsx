/*
 * Composes a Sheet from optional blocks: a highlight card, a strip of quick actions, a group of
 * rows, a danger group and a cancel button as footer. It holds no state; visibility and closing
 * stay with the caller, whose remaining props go straight to Sheet.
 */
import { Children, type ReactNode } from 'react';

import { QuickAction, type QuickActionProps } from '@/ui/buttons/QuickAction';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import type { OverlayProps } from './Overlay';
import { Sheet } from './Sheet';
import { SheetHighlight, type SheetHighlightProps } from './SheetHighlight';

interface Props extends OverlayProps {
  /**
   * Required here, though optional in OverlayProps, because the cancel button calls it without a
   * check.
   */
  onClose: () => void;
  /** Another name for `onHidden`. */
  onModalHide?: () => void;
  eyebrow?: string;
  highlight?: SheetHighlightProps;
  quick?: readonly (QuickActionProps & { key: string })[];
  /** `BrandSheetRow`s. They do not close the sheet themselves. */
  children?: ReactNode;
  /** A second group, for destructive rows. */
  danger?: ReactNode;
  cancelLabel?: string;
}

/**
 * Children.toArray drops null, undefined and booleans, so a group whose conditional rows are all
 * off draws no empty box.
 */
const isPresent = (rows: ReactNode) => Children.toArray(rows).length > 0;

/**
 * The default of onHidden reads onModalHide, so onModalHide must be destructured first. If both
 * are given, onHidden wins.
 */
export function BrandActionSheet({
  onModalHide,
  onHidden = onModalHide,
  highlight,
  quick = [],
  children,
  danger,
  cancelLabel,
  ...sheet
}: Props) {
  const cancel = cancelLabel ? (
    <Touchable staysOpen onPress={() => sheet.onClose()} style={styles.cancel}>
      <Text style={[brand.buttonText, styles.cancelLabel]}>{cancelLabel}</Text>
    </Touchable>
  ) : null;

  // React takes key apart from the other props, so it is split off before the rest is spread.
  return (
    <Sheet {...sheet} onHidden={onHidden} footer={cancel}>
      {highlight && <SheetHighlight {...highlight} />}
      {quick.length > 0 && (
        <View style={styles.quick}>
          {quick.map(({ key, ...action }) => (
            <QuickAction key={key} {...action} />
          ))}
        </View>
      )}
      {isPresent(children) && <View style={styles.group}>{children}</View>}
      {isPresent(danger) && <View style={[styles.group, styles.dangerGroup]}>{danger}</View>}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  quick: { flexDirection: 'row', gap: 8, marginBottom: 12 },
  group: { paddingHorizontal: 14, borderRadius: 16, backgroundColor: P.surface },
  dangerGroup: { marginTop: 10 },
  cancel: { alignItems: 'center', paddingVertical: 14 },
  cancelLabel: { fontSize: 16 },
});
