/*
 * Pictures a lock method: Face ID has its own drawing, the other names are looked up in `ICONS`.
 */
import { Icon } from '@/ui/icons/Icon';

import { FaceIdGlyph } from './FaceIdGlyph';

const ICONS = { touchID: 'fingerprint', pinID: 'dialpad', ValidateFail: 'shield-alert-outline' } as const;

interface Props {
  /**
   * A key added to `ICONS` is accepted here without further change.
   */
  name: 'faceID' | keyof typeof ICONS;
  size: number;
  color: string;
}

export function LockMethodGlyph({ name, ...look }: Props) {
  return name === 'faceID' ? (
    <FaceIdGlyph {...look} />
  ) : (
    <Icon type="MaterialCommunityIcons" name={ICONS[name]} {...look} />
  );
}
