import { useEffect, useState } from 'react';
import type { TextInputProps } from 'react-native';

import { usePlace } from '@/navigation/usePlace';

import { createTypedMark } from './createTypedMark';

/** A search or a password is soon typed again. */
const isCounted = ({ role, inputMode, returnKeyType, secureTextEntry }: TextInputProps) =>
  role !== 'searchbox' && inputMode !== 'search' && returnKeyType !== 'search' && !secureTextEntry;

/** A field's `onChangeText`, which also tells that its screen holds unsent text. */
export function useTypedMark(
  field: TextInputProps,
  { isKept, shownText = field.value }: { isKept?: boolean; shownText?: string },
) {
  const { defaultValue, onChangeText } = field;
  const place = usePlace();
  const [mark] = useState(createTypedMark);

  useEffect(() => mark.settle, [mark]);
  useEffect(() => {
    if (shownText !== undefined) mark.show(shownText);
  }, [mark, shownText]);

  if (isKept || !isCounted(field)) return onChangeText;
  return (text: string) => {
    mark.type(shownText ?? defaultValue ?? '', text, place);
    onChangeText?.(text);
  };
}
