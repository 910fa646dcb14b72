/** The dollar value of one unit of each currency that the app charges in. */
export interface TokenRates {
  EUR: number;
  USDC: number;
  VCVQ: number;
}

export const DEFAULT_RATES: TokenRates = { EUR: 1.08, USDC: 1, VCVQ: 0.01 };
