import type { AccessibilityActionEvent, GestureResponderEvent, PressableProps } from 'react-native';

/**
 * Android offers a long press, and the opening of what unfolds, to a switch or a screen reader only where they are named
 * as actions.
 */
export function spokenActions({
  'aria-expanded': isExpanded,
  accessibilityActions,
  onPress,
  onLongPress,
}: PressableProps): Pick<PressableProps, 'accessibilityActions' | 'onAccessibilityAction'> {
  const unfolds = typeof isExpanded === 'boolean' && onPress;
  if (accessibilityActions || !(onLongPress || unfolds)) return {};

  const names = [onLongPress && 'longpress', unfolds && (isExpanded ? 'collapse' : 'expand')];
  return {
    accessibilityActions: names.flatMap((name) => (name ? { name } : [])),
    onAccessibilityAction(event: AccessibilityActionEvent) {
      const act = event.nativeEvent.actionName === 'longpress' ? onLongPress : onPress;
      // It has no place on the screen, as a press by a screen reader has none.
      act?.(event as unknown as GestureResponderEvent);
    },
  };
}
