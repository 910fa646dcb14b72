import { Icon } from '@/ui/icons/Icon';
import { P } from '@/ui/theme/P';

/** @provisional The assistant's mark. */
export function CorvAiIcon({ size = 24 }: { size?: number }) {
  return <Icon type="Ionicons" name="sparkles" size={size} color={P.yellow} />;
}
