import type { AdMeasurement } from './adMeasurement/AdMeasurement';

const { adapter }: { adapter: AdMeasurement } =
  process.env.EXPO_PUBLIC_SANDBOX === '1'
    ? require('./adMeasurement/sandboxAdapter')
    : require('./adMeasurement/hostedAdapter');

/** The two outside services that tell which of our campaigns brought a member. Both need consent. */
export const { platformAnalytics, adKit } = adapter;
