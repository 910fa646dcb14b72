/*
 * Decides whether a member gets the badge and makes it a button that opens the professional
 * profile. A known badge goes straight to drawing, while an undefined one first passes through a
 * component that asks the server, if the caller allows it and there is a user id. Both ways end in
 * the same component, which draws nothing until the section is known to be on.
 */
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Touchable } from '@/ui/buttons/Touchable';

import { badgeStrings } from './badgeStrings';
import { CorvInBadgeView } from './CorvInBadgeView';
import { useCorvInEnabled } from './corvinSection';
import { useMissingBadge } from './useMissingBadge';

interface Props {
  userId?: string;
  /** What `corvinBadgeOf` says of the member. */
  badge: 'pro' | null | undefined;
  size?: number;
  /** Asks the server when `badge` is undefined. */
  fetchIfMissing?: boolean;
  /** Opens the professional profile. */
  pressable?: boolean;
}

/** After a member's name, while the professional section is on. */
export function CorvInBadge({ badge, fetchIfMissing = false, ...props }: Props) {
  if (badge === undefined && fetchIfMissing && props.userId) {
    return <MissingBadge {...props} userId={props.userId} />;
  }
  return badge ? <Badge {...props} /> : null;
}

type BadgeProps = Omit<Props, 'badge' | 'fetchIfMissing'>;

function MissingBadge(props: BadgeProps & { userId: string }) {
  const isOn = useCorvInEnabled();
  // An empty id keeps the hook from asking while the section is off; once it is on, the real id
  // runs the effect again.
  return useMissingBadge(isOn ? props.userId : '') ? <Badge {...props} /> : null;
}

function Badge({ userId, size = 18, pressable = true }: BadgeProps) {
  const strings = usePack(badgeStrings);
  if (!useCorvInEnabled()) return null;
  if (!pressable || !userId) return <CorvInBadgeView size={size} />;
  return (
    <Touchable
      accessibilityLabel={strings.inBadgePro}
      hitSlop={6}
      onPress={() => navigate(screens.corvinProfile, { userId })}
    >
      <CorvInBadgeView size={size} />
    </Touchable>
  );
}
