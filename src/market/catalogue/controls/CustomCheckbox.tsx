/*
 * A labelled checkbox that flips at once on a press and then reports the new tick.
 */
import { useState } from 'react';

import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  label: string;
  isTrue?: boolean;
  size?: number;
  onPress?: (ticked: boolean) => void;
}

/** Keeps its own tick, and takes its parent's again whenever that changes. */
export function CustomCheckbox({ label, isTrue = false, size = 24, onPress }: Props) {
  // `given` is the parent's value at the last sync, which tells a change by the parent from a
  // press here.
  const [state, setState] = useState({ given: isTrue, ticked: isTrue });
  // Setting state during render makes React render again before showing the stale tick. The
  // condition is false on that second pass, which ends the loop.
  if (state.given !== isTrue) setState({ given: isTrue, ticked: isTrue });
  const { ticked } = state;

  function flip() {
    setState({ given: isTrue, ticked: !ticked });
    onPress?.(!ticked);
  }

  return (
    <Touchable role="checkbox" aria-label={label} aria-checked={ticked} onPress={flip} style={styles.row}>
      <Icon name={ticked ? 'check-square' : 'square'} size={size} color={ticked ? P.accent : P.ink} />
      <Typography>{label}</Typography>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
});
