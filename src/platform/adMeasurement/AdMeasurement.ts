export interface ConsentMode {
  analyticsStorage: boolean;
  adStorage: boolean;
  adUserData: boolean;
  adPersonalization: boolean;
}

export interface PlatformAnalytics {
  setConsent: (mode: ConsentMode) => Promise<void>;
  setCollectionEnabled: (enabled: boolean) => Promise<void>;
  logSignUp: (params: { method: string }) => Promise<void>;
  logLogin: (params: { method: string }) => Promise<void>;
}

export interface AdKit {
  /** Answers whether it started. */
  start: () => Promise<boolean>;
  stop: () => Promise<void> | void;
  track: (event: string) => Promise<void> | void;
}

export interface AdMeasurement {
  platformAnalytics: PlatformAnalytics;
  /** Absent from a build that was made without the vendor's module. */
  adKit: AdKit | undefined;
}
