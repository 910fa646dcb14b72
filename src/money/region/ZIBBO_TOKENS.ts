/** The marketplace's payment tokens, as choices. On the wire vCVQ is "QVR". */
export const ZIBBO_TOKENS = [
  { value: 'USDC', label: 'USDC · Polygon' },
  { value: 'QVR', label: 'vCVQ' },
] as const;
