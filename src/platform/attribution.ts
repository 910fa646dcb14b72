import { NativeModules } from 'react-native';

/** What the service knows of the link that brought the member: "+clicked_branch_link", `ref`, `postId`, … */
export type AttributionData = Record<string, unknown>;

export interface Attribution {
  isAvailable: boolean;
  subscribe: (listener: (data: AttributionData) => void) => () => void;
}

function loadHostedService(): Attribution {
  // Its script cannot even load in a build without its key, which has no native half.
  return NativeModules.RNBranch
    ? require('./attribution/branchAttribution').branchAttribution
    : { isAvailable: false, subscribe: () => () => {} };
}

export const attribution: Attribution =
  process.env.EXPO_PUBLIC_SANDBOX === '1'
    ? require('./attribution/sandboxAttribution').sandboxAttribution
    : loadHostedService();
