import { use, useEffect, useImperativeHandle, useRef, type ComponentProps } from 'react';
import type { TextInputInstance, TextStyle } from 'react-native';

import { OwnWindow } from '@/navigation/openWindows';
import { direction } from '@/platform/direction';
import { focusInNewWindow } from '@/platform/keyboard';
import { TextInput as NativeTextInput } from '@/platform/text';
import { useTypedMark } from '@/ui/inUse/useTypedMark';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { withAlpha } from '@/ui/theme/rgb';

import { DIMMED, useClosing } from './Closing';
import { heardText, isForDigits } from './heardText';
import { noteMovingOn } from './isStrayTap';
import { themed } from './themed';
import { useLimit } from './useLimit';

const ThemedInput = themed('ThemedInput', NativeTextInput);

// The frame around a field shows its focus, so the browser's own outline is switched off.
const BASE_STYLE: TextStyle = {
  fontFamily: fonts.PoppinsRegular,
  includeFontPadding: false,
  minWidth: 0,
  textAlign: direction.isRTL ? 'right' : undefined,
  outlineWidth: 0,
  outlineStyle: 'solid',
};

export interface TextInputProps extends ComponentProps<typeof NativeTextInput> {
  /** The text is kept when the screen goes, as a draft is, so nobody has to be asked about it. */
  isKept?: boolean;
  /** The text, where it is given as children. */
  shownText?: string;
}

/**
 * A bare input in the app's font and ink, named after its placeholder unless it is given a label. Closed while the form
 * around it is being sent.
 */
export function TextInput({
  style,
  placeholderTextColor = P.placeholder,
  isKept,
  shownText,
  ref,
  autoFocus,
  ...props
}: TextInputProps) {
  const field = useRef<TextInputInstance>(null);
  useImperativeHandle(ref, () => field.current as TextInputInstance, []);
  const opensWindow = use(OwnWindow) !== undefined && autoFocus === true;
  useEffect(() => (opensWindow ? focusInNewWindow(field) : undefined), [opensWindow]);

  const { isClosed, isDimmed, unlessClosed } = useClosing();
  const onChangeText = useTypedMark(props, { isKept, shownText });
  const maxLength = useLimit(props.maxLength, shownText ?? props.value ?? props.defaultValue ?? '');
  return (
    <ThemedInput
      accessibilityLabel={props.placeholder}
      cursorColor={P.red}
      selectionColor={withAlpha(P.red, 0.4)}
      selectionHandleColor={P.red}
      // A keyboard that suggests words goes on composing, and would repeat the digits that are changed under it.
      autoCorrect={isForDigits(props) ? false : undefined}
      {...props}
      maxLength={maxLength}
      ref={field}
      autoFocus={autoFocus && !opensWindow}
      aria-disabled={isClosed || props['aria-disabled']}
      editable={!isClosed && props.editable}
      onChange={unlessClosed(props.onChange)}
      onChangeText={unlessClosed(
        onChangeText &&
          ((text) => {
            noteMovingOn();
            onChangeText(heardText(props, text));
          }),
      )}
      placeholderTextColor={placeholderTextColor}
      style={[BASE_STYLE, { color: P.ink }, style, isDimmed && DIMMED]}
    />
  );
}
