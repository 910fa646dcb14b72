import { formatNumber } from '@/core/format/formatNumber';
import { deviceInfo } from '@/platform/deviceInfo';

/** An amount in the phone's own number format, whatever the app's language. */
export const money = (value: unknown, digits = 2) => formatNumber(value, deviceInfo.locale(), digits);

/** vCVQ comes in whole tokens, everything else in cents. */
export const decimalsOf = (token: string) => (token === 'vCVQ' ? 0 : 2);

/** "12.50 rAVUD", "1,500 vCVQ". */
export const tokenText = (amount: unknown, token: string) => `${money(amount, decimalsOf(token))} ${token}`;
