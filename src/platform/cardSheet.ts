import type { InitStripeParams, SetupParams } from '@stripe/stripe-react-native';

export interface CardSheetError {
  /** "Canceled" when the buyer closed the sheet. */
  code: string;
  message?: string;
}

/** The card provider's own payment sheet. Card data never passes through the app. */
export interface CardSheet {
  initialise: (provider: InitStripeParams) => Promise<void>;
  prepare: (settings: SetupParams) => Promise<CardSheetError | undefined>;
  /** Answers nothing when the buyer has paid. */
  present: () => Promise<CardSheetError | undefined>;
}

/** Null in a build without the provider's module. */
export const cardSheet: CardSheet | null =
  process.env.EXPO_PUBLIC_SANDBOX === '1'
    ? require('./cardSheet/sandboxCardSheet').sandboxCardSheet
    : require('./cardSheet/stripeCardSheet').stripeCardSheet;
