/*
 * Wraps the common input for passwords, hidden at first, with a button that shows or hides the
 * text.
 */
import { type ComponentProps, useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { IconButton } from '@/ui/buttons/IconButton';
import { BrandInput } from '@/ui/inputs/BrandInput';

import { credentialStrings } from './credentialStrings';

export function PasswordField(field: ComponentProps<typeof BrandInput>) {
  const strings = usePack(credentialStrings);
  const [isShown, setShown] = useState(false);

  // The caller's props come first, so they cannot override the hiding or the keyboard settings.
  // The icon shows the present state, while the label names what a press will do.
  return (
    <BrandInput
      {...field}
      secureTextEntry={!isShown}
      autoCapitalize="none"
      autoCorrect={false}
      trailing={
        <IconButton
          icon={isShown ? 'eye' : 'eye-off'}
          label={isShown ? strings.hidePassword : strings.showPassword}
          size={20}
          onPress={() => setShown(!isShown)}
        />
      }
    />
  );
}
