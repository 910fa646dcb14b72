import type { ComponentProps } from 'react';

import { Icon } from '@/ui/icons/Icon';
import { P } from '@/ui/theme/P';

import { BrandInput } from './BrandInput';

type Props = Pick<
  ComponentProps<typeof BrandInput>,
  'label' | 'value' | 'hint' | 'errorText' | 'field' | 'style'
>;

/** A value among fields that cannot be changed here. */
export function BrandInputDisabled(field: Props) {
  return <BrandInput {...field} readOnly leading={<Icon name="lock" size={16} color={P.mute} />} />;
}
