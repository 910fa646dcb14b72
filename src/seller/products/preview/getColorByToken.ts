import { isDarkTheme, P } from '@/ui/theme/P';

const COLORS = new Map<string, string>([
  // The token's own red cannot be read on the dark theme.
  ['QVR', isDarkTheme() ? P.redText : '#D72D2A'],
  ['DOGE', '#C2A633'],
  ['ETH', '#429FFF'],
  ['USDT', '#26A69A'],
  ['PEPE', '#5AAB08'],
  ['BTC', '#F7931A'],
  ['ZURED', isDarkTheme() ? '#FEFEFE' : '#323232'],
]);

/** Those of the preview's list of prices. A token without a colour is written as any text is. */
export const getColorByToken = (token: string) => COLORS.get(token) ?? P.ink;
