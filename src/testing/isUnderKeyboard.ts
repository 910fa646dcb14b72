import type { screen } from '@testing-library/react-native';

/**
 * Whether Android may draw its keyboard over this field: it covers the lower half of the window, so what scrolls has to
 * end above it.
 */
export function isUnderKeyboard(field: ReturnType<typeof screen.getByText>): boolean {
  let scrolls = false;
  for (let view = field.parent; view && view.type !== 'Modal'; view = view.parent) {
    const { behavior, bottomOffset, horizontal } = view.props;
    // These two are of the keyboard's own views.
    if (behavior !== undefined || bottomOffset !== undefined) return false;
    if (view.type === 'RCTScrollView' && !horizontal) scrolls = true;
  }
  return scrolls;
}
