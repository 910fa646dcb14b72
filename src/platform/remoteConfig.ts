interface RemoteTextOptions {
  /** The value when the service has none. */
  fallback: string;
  minimumFetchIntervalMs: number;
  timeoutMs: number;
}

export interface RemoteConfig {
  /** Fetches, activates and reads one key. Rejects when the fetch fails. */
  fetchText: (key: string, options: RemoteTextOptions) => Promise<string>;
}

export const remoteConfig: RemoteConfig =
  process.env.EXPO_PUBLIC_SANDBOX === '1'
    ? require('./remoteConfig/sandboxRemoteConfig').sandboxRemoteConfig
    : require('./remoteConfig/firebaseRemoteConfig').firebaseRemoteConfig;
