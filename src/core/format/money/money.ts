import { formatNumber } from '@/core/format/formatNumber';
import { readNumber } from '@/lib/read';
import { deviceInfo } from '@/platform/deviceInfo';

/** "1,234.50", or "1.234,50" on an Italian phone, whatever the app's language. */
export const money = (value: unknown, digits = 2) => formatNumber(value, deviceInfo.locale(), digits);

/** vCVQ comes in whole tokens, everything else in cents. */
export const decimalsOf = (token: string) => (token === 'vCVQ' ? 0 : 2);

/** `money` with its token: "12.50 rAVUD", "1,500 vCVQ". */
export const tokenText = (amount: unknown, token: string) => `${money(amount, decimalsOf(token))} ${token}`;

/** "1,234" for 1234.99, grouped the phone's way. What is not a number is "0". */
export const formatVcvq = (value: unknown) => money(Math.trunc(readNumber(value) ?? 0) || 0, 0);

/** "1,250 vCVQ", in every language. */
export const wholeVcvq = (amount: number) => `${formatNumber(amount, 'en-US', 0)} vCVQ`;
