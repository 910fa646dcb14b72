/*
 * Offers the audiences as segments and reports the choice to the caller, which holds the value.
 * With allowOnlyMe false the "only_me" segment is left out, so a value of "only_me" would then
 * match no segment.
 */
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';

import { useExtras } from './useExtras';
import type { Visibility } from './Visibility';

interface Props {
  value: Visibility;
  onChange: (value: Visibility) => void;
  allowOnlyMe?: boolean;
}

export function VisibilityPicker({ value, onChange, allowOnlyMe = true }: Props) {
  const { ui } = useExtras();
  const options = [
    { value: 'public', label: ui.vPublic },
    { value: 'followers', label: ui.vFollowers },
    { value: 'only_me', label: ui.vOnlyMe },
  ] as const;

  return (
    <BrandSegmented
      options={options.filter((option) => allowOnlyMe || option.value !== 'only_me')}
      value={value}
      onChange={onChange}
    />
  );
}
