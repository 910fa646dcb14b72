import type { Glyph } from './Icon';

/** The glyph of each of the app's own notions, so that every screen shows the same: `<Icon {...appGlyphs.SwapIcon} />`. */
export const appGlyphs = {
  ADSIcon: { type: 'Ionicons', name: 'megaphone-outline' },
  AwaitingPayoutIcon: { name: 'clock' },
  CompletedPayoutIcon: { name: 'check-circle' },
  CopyIcon: { name: 'copy' },
  DeliveredIcon: { name: 'truck' },
  FennikIcon: { name: 'users' },
  GreenUpArrow: { name: 'trending-up' },
  HeartIcon: { name: 'heart' },
  NotificationIcon: { name: 'bell' },
  OrdersIcon: { name: 'package' },
  PayinIcon: { name: 'arrow-down-left' },
  PayoutIcon: { name: 'arrow-up-right' },
  PendingIcon: { name: 'clock' },
  PersonIcon: { name: 'user' },
  ProcessingPayoutIcon: { name: 'refresh-cw' },
  RedDownArrow: { name: 'trending-down' },
  ShieldIcon: { name: 'shield' },
  SwapHorizontalIcon: { type: 'Ionicons', name: 'swap-horizontal' },
  SwapIcon: { name: 'repeat' },
  XIcon: { name: 'x' },
} as const satisfies Record<string, Glyph>;
