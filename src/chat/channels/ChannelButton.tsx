/*
 * Wraps the shared ButtonBase in a pill shape with the accent colours; look comes after the spread
 * props, so one passed by a caller would be overridden.
 */
import { ButtonBase, type ButtonProps } from '@/ui/buttons/ButtonBase';
import { StyleSheet } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { LOOK } from './look';

const PAINT = { box: { backgroundColor: LOOK.accent }, ink: LOOK.text };

export const ChannelButton = (props: ButtonProps) => (
  <ButtonBase {...props} look={{ box: styles.box, text: styles.title, paint: PAINT }} />
);

const styles = StyleSheet.create({
  box: { minHeight: 48, paddingHorizontal: 22, borderRadius: 999 },
  title: { fontFamily: fonts.PoppinsSemiBold, fontSize: 15 },
});
