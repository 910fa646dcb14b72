import { definePack } from '@/i18n/definePack';

/** The same in every language. */
export const fairLaunchStrings = definePack(
  {
    en: {
      title: 'FAIR LAUNCH',
      eyebrow: '$vCVQ FAIR LAUNCH',
      opensIn: 'OPENS IN',
      live: '● LIVE NOW',
      closed: 'SALE CLOSED',
      terms: 'Same terms for everyone · No private rounds.',
      presale: '$vCVQ · PRESALE',
      raise: 'RAISE',
      raised: 'Raised',
      hardCap: 'Hard cap',
      softCap: 'Soft cap',
      contributors: 'Contributors',
      price: 'Token price',
      minimum: 'Min contribution',
      utility: 'UTILITY TOKEN',
      utilityBody:
        'The Corvanta utility token on Polygon (vCVQ on-chain, contract symbol CVQ). Powers the network: rewards, swaps, and in-app value. vCVQ is its 1:1 off-chain credit you hold today, swappable to vCVQ on-chain.',
      security: 'SECURITY TOKEN',
      securityBody:
        'Tokenized common stock, 1:1 with shares, custodied at Tessvale. Distinct from $vCVQ. Mint planned Q3 2026 → listing target Q4 2026. Allocation tracked in your investor portal.',
      ethereum: 'MIGRATION · ETHEREUM',
      snapshotWallets: 'Snapshot wallets',
      totalQvr: 'Total QVR',
      depositedWallets: 'Deposited wallets',
      solana: 'MIGRATION · SOLANA',
      totalWallets: 'Total wallets',
      paidWallets: 'With USDT paid',
      usdtCollected: 'USDT collected',
      contribute: 'CONTRIBUTE / MANAGE',
      checkout: 'Contributing opens the secure web checkout (USDC or card).',
    },
  },
  { limited: true },
);
