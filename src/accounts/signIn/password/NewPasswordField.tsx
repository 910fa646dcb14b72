/*
 * A password entry with its own show/hide switch, so two of them on one page are revealed
 * separately.
 */
import { useState } from 'react';

import { BrandInput } from '@/ui/inputs/BrandInput';

interface Props {
  label: string;
  placeholder: string;
  value: string;
  onChangeText: (password: string) => void;
}

export function NewPasswordField(field: Props) {
  // Starts hidden, and does so again after each mount.
  const [isShown, setShown] = useState(false);
  return (
    <BrandInput
      {...field}
      secureTextEntry={!isShown}
      autoComplete="new-password"
      autoCapitalize="none"
      autoCorrect={false}
      rightAction={{ label: isShown ? 'HIDE' : 'SHOW', onPress: () => setShown(!isShown) }}
    />
  );
}
