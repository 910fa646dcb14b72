import { env } from '@/env';

/** The administrators' page of outside-shop orders, on its buy tab. */
export const SUPERADMIN_SHOPIFY_BUY = `https://${env.adminHost}/zibbo/shopify?tab=buy`;
