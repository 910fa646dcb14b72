/*
 * Wraps the brand input with settings that suit a web address, a paste action and a way to be
 * given focus. It keeps no text of its own: typing and pasting both go to the caller's
 * onChangeText. The caller's props are spread last, so they override the settings here, style
 * included.
 */
import { useEffect, useRef, type ComponentProps } from 'react';
import type { TextInputInstance } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { clipboard } from '@/platform/clipboard';
import { focusField } from '@/platform/keyboard';
import { Icon } from '@/ui/icons/Icon';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { P } from '@/ui/theme/P';

import { importStrings } from './importStrings';
import { importStyles } from './importStyles';

interface Props extends ComponentProps<typeof BrandInput> {
  /**
   * Required here because pasting calls it without a check.
   */
  onChangeText: (link: string) => void;
  /** The field takes the focus when this turns true. */
  isWanted?: boolean;
}

/** A field for a post's address. An empty or unreadable clipboard pastes nothing. */
export function LinkField({ isWanted, ...props }: Props) {
  const input = useRef<TextInputInstance>(null);
  const strings = usePack(importStrings);
  const paste = useSubmit(async () => {
    const link = (await clipboard.read()).trim();
    if (link) props.onChangeText(link);
  });

  // Runs when isWanted changes, so it has to turn false before a later true can take the focus
  // again.
  useEffect(() => {
    if (isWanted) focusField(input);
  }, [isWanted]);

  return (
    <BrandInput
      ref={input}
      autoCapitalize="none"
      autoCorrect={false}
      keyboardType="url"
      returnKeyType="go"
      leading={<Icon name="link" size={18} color={P.mute} />}
      rightAction={{ label: strings.simPaste, onPress: paste.submit }}
      style={importStyles.field}
      {...props}
    />
  );
}
