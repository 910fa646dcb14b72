import { StyleSheet } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { ButtonBase, FADED, type ButtonProps } from './ButtonBase';

interface Props extends ButtonProps {
  color?: string;
  textColor?: string;
}

/** The tall button of the checkout and the payment screens. A long title shrinks before it is cut. */
export function BigButton({ color = P.red, textColor = P.onRed, ...props }: Props) {
  return (
    <ButtonBase
      {...props}
      look={{
        box: [brand.button, styles.box, props.loading && FADED],
        text: [brand.buttonText, styles.title],
        paint: { box: { backgroundColor: color }, ink: textColor },
        fitsTitle: true,
      }}
    />
  );
}

const styles = StyleSheet.create({
  box: { alignSelf: 'stretch', height: 56, paddingVertical: 0, paddingHorizontal: 8 },
  title: { fontSize: 19, lineHeight: 25 },
});
