import { Text } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

/** Beside the name of what a form cannot do without. `FieldFrame` brings it where it draws the label. */
export const RequiredMark = () => <Text style={[brand.eyebrow, { color: P.redText }]}>*</Text>;
