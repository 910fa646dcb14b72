import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { P } from '@/ui/theme/P';

interface Props {
  userId: string;
  badge: 'pro' | 'premium' | undefined;
  size?: number;
}

/** After a name: opens the member's professional profile. @provisional */
export function CorvInBadge({ userId, badge, size = 15 }: Props) {
  if (!badge) return null;
  return (
    <Touchable
      role="link"
      accessibilityLabel="CorvIn"
      hitSlop={12}
      onPress={() => navigate(screens.corvinProfile, { userId })}
    >
      <Icon type="Ionicons" name="briefcase" size={size} color={badge === 'premium' ? P.accent : P.info} />
    </Touchable>
  );
}
