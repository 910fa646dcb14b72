import Big from 'big.js';

type Amount = string | number | null | undefined;

const DECIMAL_TEXT = /^\s*[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?\s*$/i;

// Rounded here, not by Intl, whose rounding of a half differs between engines.
function format(value: Amount, fractionDigits: number, rounding: Big.RoundingMode): string {
  const text = String(value ?? '') || '0';
  if (!DECIMAL_TEXT.test(text) || !Number.isFinite(Number(text))) return text;
  return new Big(Number(text))
    .round(fractionDigits, rounding)
    .toFixed()
    .replace(/\d+/, (whole) => whole.replace(/\B(?=(\d{3})+$)/g, ','));
}

/** "1,234.56789" in every language. What is not a number comes back as it is. */
export const formatTokenAmount = (value: Amount, maxFractionDigits = 6) =>
  format(value, maxFractionDigits, Big.roundHalfUp);

/** Whole points: "1,234" for 1234.99. */
export const formatPoints = (value: Amount) => format(value, 0, Big.roundDown);
