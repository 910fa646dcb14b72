import { readNumber, readNumbers, readRecord } from '@/lib/read';

export type BtcMethod = 'onchain' | 'lightning';

/** The member's bitcoin settings and limits at this moment. */
export interface BtcConfig {
  available: boolean;
  methods: Record<BtcMethod, boolean>;
  minEur: number;
  maxEur: number;
  dailyLeftEur: number;
  monthlyLeftEur: number;
  kycApproved: boolean;
  /** Above this much in 30 days, the member's identity must be verified. */
  kycThresholdEur: number;
  confirmations: number;
  /** How long the bitcoin amount of a new invoice stays fixed. */
  invoiceMinutes: number;
}

export function readBtcConfig(value: unknown): BtcConfig {
  const config = readRecord(value);
  const { onchain, lightning } = readRecord(config.methods);
  return {
    ...readNumbers(config, [
      'minEur',
      'maxEur',
      'dailyLeftEur',
      'monthlyLeftEur',
      'kycThresholdEur',
      'invoiceMinutes',
    ]),
    available: config.available === true,
    methods: { onchain: onchain === true, lightning: lightning === true },
    kycApproved: config.kycApproved === true,
    confirmations: readNumber(config.confirmations) || 1,
  };
}

export const offersBitcoin = (config: BtcConfig | null | undefined) =>
  config != null && config.available && (config.methods.onchain || config.methods.lightning);

export const btcLeftToday = (config: BtcConfig) => Math.min(config.dailyLeftEur, config.monthlyLeftEur);

/** The largest payment that the limits allow now. */
export const btcMaxNow = (config: BtcConfig | null | undefined) =>
  config ? Math.max(0, Math.min(config.maxEur, btcLeftToday(config))) : 0;
