import { useEffect, useState } from 'react';
import type { TextInputProps } from 'react-native';

import { usePlace } from '@/navigation/usePlace';

import { createTypedMark } from './createTypedMark';

/** A search or a password is soon typed again. */
const isCounted = ({ role, inputMode, returnKeyType, secureTextEntry }: TextInputProps) =>
  role !== 'searchbox' && inputMode !== 'search' && returnKeyType !== 'search' && !secureTextEntry;

/** A field's `onChangeText`, which also tells that its screen holds unsent text. */
export function useTypedMark(field: TextInputProps, isKept: boolean | undefined) {
  const { value, defaultValue, onChangeText } = field;
  const place = usePlace();
  const [mark] = useState(createTypedMark);

  useEffect(() => mark.settle, [mark]);
  useEffect(() => {
    if (value !== undefined) mark.show(value);
  }, [mark, value]);

  if (isKept || !isCounted(field)) return onChangeText;
  return (text: string) => {
    mark.type(value ?? defaultValue ?? '', text, place);
    onChangeText?.(text);
  };
}
