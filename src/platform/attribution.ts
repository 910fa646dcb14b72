/** What the service knows of the link that brought the member: "+clicked_branch_link", `ref`, `postId`, … */
export type AttributionData = Record<string, unknown>;

export interface Attribution {
  isAvailable: boolean;
  subscribe: (listener: (data: AttributionData) => void) => () => void;
}

/** The vendor's kit is not in the release build; links and the install referrer arrive without it. */
export const attribution: Attribution =
  process.env.EXPO_PUBLIC_SANDBOX === '1'
    ? require('./attribution/sandboxAttribution').sandboxAttribution
    : { isAvailable: false, subscribe: () => () => {} };
