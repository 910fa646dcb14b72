import type { ComponentProps } from 'react';

import { StyleSheet, View } from '@/ui/primitives';

interface Props extends ComponentProps<typeof View> {
  /** Something else needs the room now. */
  isAway: boolean;
}

/**
 * Fields that leave the view for a while, such as above what is found when a phone's keyboard is open. Unmounted, their
 * texts would no longer keep a notification from closing the form.
 */
export const MakesRoom = ({ isAway, style, ...view }: Props) => (
  <View {...view} style={[style, isAway && styles.away]} />
);

const styles = StyleSheet.create({ away: { display: 'none' } });
