/*
 * Centres the mark at 82% of a square box, so 36 leaves a mark of about 29.5.
 */
import { View } from '@/ui/primitives';

import { ZwipZMark } from './ZwipZMark';

export function CvqLogo({ size = 36 }: { size?: number }) {
  return (
    <View aria-hidden style={{ width: size, height: size, alignItems: 'center', justifyContent: 'center' }}>
      <ZwipZMark size={size * 0.82} />
    </View>
  );
}
