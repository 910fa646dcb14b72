/*
 * Shows a button that opens a pop-up list of actions. `useAnchor` holds whether the list is open
 * and where it hangs, and `useAfterHidden` wraps its `close`. A press on a row hands the action's
 * `onSelect` to `closeThen` instead of calling it directly, and the `Popover` reports back to the
 * same hook through `onHidden`.
 */
import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { Popover } from '@/ui/overlays/Popover';
import { useAfterHidden } from '@/ui/overlays/useAfterHidden';
import { useAnchor } from '@/ui/overlays/useAnchor';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * Sets the height of a row and also goes into the height announced to the `Popover`, so the two
 * cannot drift apart. Three actions make 3 * 52 + 2 = 158.
 */
const ROW_HEIGHT = 52;
const FRAME_HEIGHT = 2;

/**
 * Background and icon colour of the small tile in front of a label. The keys other than `plain`
 * are the values that `danger` can take.
 */
const TILES = {
  plain: { fill: P.yellow, ink: P.onYellow },
  outlined: { fill: P.white, ink: P.red },
  solid: { fill: P.red, ink: P.onRed },
};

export interface MenuAction {
  /**
   * Must be unique within one menu, since it is the React key of the row.
   */
  key: string;
  label: string;
  icon: IconName;
  /** Writes the label in red, beside a white or a red tile. */
  danger?: 'outlined' | 'solid';
  /** Wears a star. */
  isSelect?: boolean;
  onSelect: () => void;
}

/** The pop-up menu in the header of a product's or a store's page. */
export function OptionsMenu({ actions }: { actions: readonly MenuAction[] }) {
  const strings = useStrings();
  const { anchorRef, anchor, visible, open, close } = useAnchor();
  // Both results are needed together: the rows use `closeThen`, and `onHidden` has to stay on the
  // `Popover`.
  const { closeThen, onHidden } = useAfterHidden(close);

  return (
    <>
      <IconButton ref={anchorRef} icon="more-horizontal" label={strings.more} onPress={open} />
      <Popover
        visible={visible}
        onClose={close}
        onHidden={onHidden}
        anchor={anchor}
        label={strings.more}
        height={actions.length * ROW_HEIGHT + FRAME_HEIGHT}
        style={styles.box}
      >
        {actions.map(({ key, label, icon, danger, isSelect, onSelect }, index) => {
          // The tile follows the kind of danger, but the label turns red for either kind. An
          // action with `solid` gets a white-on-red style pair from `TILES`, one without `danger`
          // the yellow tile and the ink label.
          const { fill, ink } = TILES[danger ?? 'plain'];
          return (
            <Touchable
              key={key}
              onPress={() => closeThen(onSelect)}
              style={[styles.row, index > 0 && styles.divided]}
            >
              <View style={[styles.tile, { backgroundColor: fill }]}>
                <Icon name={icon} size={16} color={ink} />
              </View>
              <Typography
                variant="strong"
                color={danger ? 'redText' : 'ink'}
                numberOfLines={1}
                adjustsFontSizeToFit
                style={styles.label}
              >
                {label}
              </Typography>
              {isSelect && <Icon type="Ionicons" name="star" size={14} color={P.accent} />}
            </Touchable>
          );
        })}
      </Popover>
    </>
  );
}

const styles = StyleSheet.create({
  box: { width: 230 },
  row: { height: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 12 },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: P.line },
  tile: { width: 30, height: 30, borderRadius: 8, alignItems: 'center', justifyContent: 'center' },
  label: { flex: 1 },
});
