import { env } from '@/env';

/** Token contract addresses by token name. */
export const addressContract = {
  CVQ: env.cvqTokenAddress,
  USDC: env.usdcTokenAddress,
  MARKETPLACE_TOKEN: env.marketplaceTokenAddress,
};
