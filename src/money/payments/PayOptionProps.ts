import type { StyleProp, ViewStyle } from 'react-native';

import type { What } from '@/lib/underWay';

export interface PayOptionProps<Created> {
  /** Names the purchase, such as "verify". */
  kind: string;
  /** As `usePayment` has it: whatever else pays for the same waits. */
  what?: What;
  /** Whether nothing else pays for it already. Asked before anything is created. */
  mayPay?: () => Promise<boolean>;
  /** Called at the press, for the order's body. It gives nothing to stop, having told the member why. */
  body: () => object | null | undefined;
  disabled?: boolean;
  hint?: string;
  /** Shows the payment's details in the row's place instead of in a sheet. */
  inline?: boolean;
  /** Whether the panel that holds the row is showing. */
  active?: boolean;
  /** True from the press until the payment is created, declined or refused: what is bought must stay as it is. */
  onCreating?: (isCreating: boolean) => void;
  onCreated?: (created: Created) => void;
  style?: StyleProp<ViewStyle>;
}
