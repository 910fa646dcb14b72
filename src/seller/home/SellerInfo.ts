/** The summary of the seller home. @provisional */
export type SellerInfo = Record<string, unknown>;

/** The figures of the seller home. @provisional */
export type SellerAnalytics = Record<string, unknown>;
