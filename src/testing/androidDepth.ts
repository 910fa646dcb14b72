import type { screen } from '@testing-library/react-native';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

type Element = ReturnType<typeof screen.getByText>;

/** Whether Android puts what is in this view into a view of its own. It draws others beside their content. */
function holdsItsContent({ type, props }: Element): boolean {
  if (type !== 'View' || props.collapsable === false || props['aria-hidden'] === true) return true;
  const style: ViewStyle = StyleSheet.flatten(props.style as StyleProp<ViewStyle>) ?? {};
  return (
    style.zIndex !== undefined ||
    style.transform !== undefined ||
    style.overflow === 'hidden' ||
    style.pointerEvents === 'none' ||
    (style.opacity ?? 1) !== 1
  );
}

/**
 * How many views Android has around this one. When that changes, Android takes it out of its window and puts it back: a
 * field loses the keyboard, and a modal closes and opens anew, above all others.
 */
export function androidDepth(element: Element | undefined): number {
  let depth = 0;
  for (let view = element?.parent; view; view = view.parent) if (holdsItsContent(view)) depth += 1;
  return depth;
}
