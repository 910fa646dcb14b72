import { StatusBar as NativeStatusBar, type StatusBarProps } from 'react-native';

import { isDarkTheme, P } from '@/ui/theme/P';

/** The app draws edge to edge, so the bar has no background of its own. In the dark theme its icons are always light. */
export function StatusBar({
  barStyle = P.statusBar,
  ...props
}: Pick<StatusBarProps, 'barStyle' | 'hidden' | 'animated'>) {
  return <NativeStatusBar {...props} barStyle={isDarkTheme() ? 'light-content' : barStyle} />;
}
