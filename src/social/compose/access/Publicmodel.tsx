/*
 * Offers the post types as a group of radio rows in a sheet and reports a tap at once. It holds no
 * choice of its own: `selected` comes from the parent, and the mark moves when the parent passes a
 * new value. The table of icons and hints is also used by the question that confirms an audience
 * before sharing.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { composeStrings } from '@/social/compose/composeStrings';
import { POST_TYPES, type PostType } from '@/social/compose/form/PostFields';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * Needs an entry for each post type, because the rows look theirs up without a fallback. `hint` is
 * a key of the compose strings, not a text, and `as const` keeps it a literal so that the lookup
 * in the pack can be typed. A key renamed in the pack must be renamed here too.
 */
export const AUDIENCES = {
  Public: { icon: 'globe', hint: 'title_public_mode' },
  Friend: { icon: 'users', hint: 'title_friend_mode' },
  Private: { icon: 'lock', hint: 'title_prvate_mode' },
} as const;

interface Props {
  isVisible: boolean;
  selected: PostType;
  /** Called at the tap, so closing the sheet in any way keeps the choice. */
  onSelectPublic: (postType: PostType) => void;
  /**
   * Runs for the Done button as well as for the sheet's own closing, and carries no choice.
   */
  onClose: () => void;
}

/** Chooses who can see a post. */
export function Publicmodel({ isVisible, selected, onSelectPublic, onClose }: Props) {
  const common = useStrings();
  const strings = usePack(composeStrings);
  return (
    <Sheet
      visible={isVisible}
      onClose={onClose}
      title={strings.choose_your_public}
      footer={<BrandButton title={common.Done} onPress={onClose} />}
    >
      <View role="radiogroup" style={styles.card}>
        {POST_TYPES.map((type, place) => {
          // Decides the row's colours, its radio icon and `aria-checked` together, so they cannot
          // disagree.
          const isChosen = type === selected;
          return (
            <Touchable
              key={type}
              role="radio"
              aria-checked={isChosen}
              onPress={() => onSelectPublic(type)}
              style={[styles.row, place > 0 && styles.ruled, isChosen && styles.chosen]}
            >
              <View style={[styles.tile, isChosen && styles.chosenTile]}>
                <Icon name={AUDIENCES[type].icon} size={18} color={isChosen ? P.onRed : P.onYellow} />
              </View>
              <View style={styles.words}>
                <Typography variant="strong">{strings[type]}</Typography>
                <Typography variant="caption">{strings[AUDIENCES[type].hint]}</Typography>
              </View>
              <Icon
                type="MaterialIcons"
                name={isChosen ? 'radio-button-checked' : 'radio-button-unchecked'}
                color={isChosen ? P.redText : P.mute}
              />
            </Touchable>
          );
        })}
      </View>
    </Sheet>
  );
}

/**
 * `overflow: 'hidden'` on the card clips the background of a chosen first or last row to the
 * rounded corners. The ruled style goes to the rows after the first, so lines appear only between
 * rows.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 16, borderWidth: 1, borderColor: P.line, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: P.line },
  chosen: { backgroundColor: P.yellowSoft },
  tile: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: P.yellow,
  },
  chosenTile: { backgroundColor: P.red },
  words: { flex: 1 },
});
