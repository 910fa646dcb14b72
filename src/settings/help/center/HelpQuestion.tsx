/*
 * Shows one question as a row that unfolds its answer, with a button when the answer leads to a
 * screen. Whether it is open is decided by the parent, which passes `isOpen` and reacts to
 * `onToggle`, so the parent can keep a single question open.
 */
import { useNavigation } from '@react-navigation/native';

import { push } from '@/navigation/navigate';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { HelpAction, HelpItem } from './HelpCategory';

interface Props {
  /**
   * Already in the member's language and without a gate.
   */
  item: HelpItem;
  /**
   * Leaves out the dividing line above, so lines appear between questions and not at the top of
   * the list.
   */
  isFirst: boolean;
  isOpen: boolean;
  onToggle: () => void;
}

export function HelpQuestion({ item: { q, a, action }, isFirst, isOpen, onToggle }: Props) {
  const navigation = useNavigation();

  /** Not by `navigate`, which would return to a menu page beneath and close this topic. */
  function open({ screen, params }: HelpAction) {
    // A push adds a page each time, so a second quick tap would open the screen twice. Once the
    // first push has taken the focus from this topic, further taps do nothing.
    if (navigation.isFocused()) push(screen, params);
  }

  // The answer is not mounted while the question is closed. `aria-expanded` tells screen readers
  // the state that others see as a plus or minus.
  return (
    <View style={!isFirst && styles.divided}>
      <Touchable accessibilityLabel={q} aria-expanded={isOpen} onPress={onToggle} style={styles.row}>
        <Typography variant="strong" style={styles.question}>
          {q}
        </Typography>
        <View style={[styles.box, isOpen && styles.openBox]}>
          <Icon name={isOpen ? 'minus' : 'plus'} size={16} color={isOpen ? P.onYellow : P.ink} />
        </View>
      </Touchable>
      {isOpen && (
        <View style={styles.answer}>
          <Typography color="mute">{a}</Typography>
          {action && (
            <BrandButton small title={action.label} icon="arrow-right" onPress={() => open(action)} />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  divided: { borderTopWidth: 1, borderTopColor: P.line },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 14 },
  question: { flex: 1 },
  box: {
    width: 28,
    height: 28,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: P.edge,
    alignItems: 'center',
    justifyContent: 'center',
  },
  openBox: { backgroundColor: P.yellow },
  answer: { alignItems: 'flex-start', gap: 12, paddingBottom: 16 },
});
