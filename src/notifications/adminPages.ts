import { env } from '@/env';

/** @provisional The administrators' host is to become a setting of its own. */
export const SUPERADMIN_SHOPIFY_BUY = `https://${env.webHost}/zibbo/shopify?tab=buy`;
