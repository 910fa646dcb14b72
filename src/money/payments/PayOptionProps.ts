export interface PayOptionProps {
  /** Names the purchase, such as "verify". */
  kind: string;
  /** Called at the press, for the order's body. */
  body: () => object;
  disabled?: boolean;
  onCreated?: () => void;
}
