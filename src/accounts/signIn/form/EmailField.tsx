/*
 * Presets the shared text input for typing an email address.
 */
import { BrandInput } from '@/ui/inputs/BrandInput';

interface Props {
  label: string;
  value: string;
  onChangeText: (email: string) => void;
  onSubmit?: () => void;
}

/**
 * onSubmit is taken out of the spread because BrandInput gets it as onSubmitEditing, without the
 * event.
 */
export function EmailField({ onSubmit, ...field }: Props) {
  return (
    <BrandInput
      {...field}
      placeholder="you@example.com"
      keyboardType="email-address"
      autoComplete="email"
      autoCapitalize="none"
      autoCorrect={false}
      onSubmitEditing={() => onSubmit?.()}
    />
  );
}
