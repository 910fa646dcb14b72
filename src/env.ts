/** The addresses and keys of this build. `.env.example` describes each one. */
export interface Env {
  /**
   * Ends with one slash, so a path is added without a slash of its own.
   */
  FennikBaseUrl: string;
  StoreBaseUrl: string;
  /**
   * The exception among the `…BaseUrl` names: it goes through `origin` and has no slash at its
   * end.
   */
  SocketBaseUrl: string;
  rewardsBaseUrl: string;
  bitcoinBaseUrl: string;
  publicApiBaseUrl: string;
  /** These hosts and their subdomains get the bearer token and the language headers. */
  ownDomains: readonly string[];
  /** Bare host names, as they stand in links. */
  webHost: string;
  /** The web sites whose pages the app has too: ours and the marketplace's. */
  ownWebHosts: readonly string[];
  /**
   * This host and the next three are names without a scheme. A release build takes them as typed,
   * while `ownWebHosts` is put into lower case.
   */
  shareHost: string;
  newsHost: string;
  adminHost: string;
  musicPlayerHost: string;
  /**
   * The sandbox gives a fixed address here that does not lie below `sandboxOrigin`.
   */
  shortLinkBaseUrl: string;
  /**
   * Has no slash at its end, so what is added to it has to begin with one.
   */
  faviconOrigin: string;
  mediaOrigin: string;
  /** Media addresses that still name this origin are rewritten to `mediaOrigin`. */
  internalStorageOrigin: string;
  /**
   * A whole address, used as typed: neither `origin` nor `base` touches its end.
   */
  documentViewerUrl: string;
  /** Takes the package id as `id`. */
  storeListingUrl: string;
  supportEmail: string;
  /** The one address that signs in with a password, for the app store's reviewers. May be empty. */
  reviewSignInEmail: string;
  /**
   * The three page addresses are whole ones too, and empty when a release build does not set them.
   */
  termsPageUrl: string;
  corvinRulesUrl: string;
  privacyPageUrl: string;
  defaultAvatarUrl: string;
  /**
   * The setting is split at commas and white space, so an address in it must contain neither. The
   * sandbox has no stickers.
   */
  stickerUrls: readonly string[];
  /**
   * Empty in the sandbox, as are `googleWebClientId` and `walletConnectProjectId`, so readers have
   * to expect an empty text.
   */
  sentryDsn: string;
  googleWebClientId: string;
  zwipostAuthorizeUrl: string;
  zwipostClientId: string;
  /**
   * Left exactly as typed, since an OAuth redirect address has to equal the registered one, down
   * to a slash at the end.
   */
  zwipostRedirectUri: string;
  cryptoPriceOrigin: string;
  /**
   * In the sandbox this lies below `cryptoPriceOrigin`. In a release build it is a setting of its
   * own, so changing one does not move the other.
   */
  cryptoSimplePriceUrl: string;
  cryptoPriceKey: string;
  walletConnectProjectId: string;
  /**
   * Not brought into shape like the `…BaseUrl` fields: a slash at the end stays if it was typed.
   */
  polygonRpcUrl: string;
  blockExplorerBaseUrl: string;
  /**
   * The sandbox's three token addresses differ in their last digit, so that the tokens can be told
   * apart.
   */
  cvqTokenAddress: string;
  usdcTokenAddress: string;
  marketplaceTokenAddress: string;
  /**
   * May carry a port: the sandbox fills it from `host`, not from `hostname`.
   */
  cardCheckoutHost: string;
  cardMerchantName: string;
  /** The company whose shares the bank keeps for members. */
  securitiesIssuer: string;
  flagOrigin: string;
  mapTilesBaseUrl: string;
  /** Where directions and maps open when no app on the phone shows them. */
  googleMapsOrigin: string;
  appleMapsOrigin: string;
  openStreetMapOrigin: string;
  weatherBaseUrl: string;
  /**
   * The default service of `getPublicIp`, which takes the whole answer, trimmed, for the address.
   * It must therefore answer with bare text, not with JSON or a page.
   */
  ipAddressUrl: string;
  gifBaseUrl: string;
  gifKey: string;
  /**
   * A bare domain, with no scheme and no slash.
   */
  shortVideoDomain: string;
  /** Dialled where a ride's market names no number of its own. */
  emergencyNumber: string;
}

// A `…BaseUrl` ends with a slash and an `…Origin` does not, however the setting was typed.
const origin = (value = '') => value.replace(/\/+$/, '');
/**
 * Takes off all slashes at the end and adds one: "x", "x/" and "x//" all become "x/". A missing
 * setting becomes "/", which is not empty, so a test for an empty text does not find it.
 */
const base = (value = '') => `${origin(value)}/`;
/**
 * "a, b" gives two entries. The filter drops the empty pieces that a missing setting or a comma at
 * the end leaves, so nothing set means an empty list.
 */
const list = (value = '') => value.split(/[\s,]+/).filter(Boolean);

/** Where the sandbox listens, or the empty text in a release build. */
export const sandboxOrigin =
  process.env.EXPO_PUBLIC_SANDBOX === '1'
    ? origin(process.env.EXPO_PUBLIC_SANDBOX_URL || globalThis.location?.origin)
    : '';

/**
 * Sends the app's own services and the outside ones to paths of one server, below `sandboxOrigin`.
 * `Env` as the return type means that a new field must be filled in here and in `releaseEnv`, or
 * the code does not compile.
 */
function sandboxEnv(): Env {
  // `new URL` throws on an empty text, and `sandboxOrigin` is empty when neither a setting nor a
  // browser location gives one, hence the local fallback. With a port, `host` is "localhost:4000"
  // where `hostname` is "localhost".
  const { host, hostname } = new URL(sandboxOrigin || 'http://127.0.0.1');
  // The result has no slash at its end, as an `…Origin` needs it. For a `…BaseUrl` it is wrapped
  // in `base`: "gifs" then ends in "/ext/gifs/".
  const outside = (service: string) => `${sandboxOrigin}/ext/${service}`;

  return {
    FennikBaseUrl: `${sandboxOrigin}/api/`,
    StoreBaseUrl: `${sandboxOrigin}/market/`,
    SocketBaseUrl: sandboxOrigin,
    rewardsBaseUrl: `${sandboxOrigin}/rewards/`,
    bitcoinBaseUrl: base(outside('bitcoin')),
    publicApiBaseUrl: base(outside('web')),
    ownDomains: [hostname, 'corvanta.example'],
    webHost: 'corvanta.example',
    ownWebHosts: [
      'corvanta.example',
      'www.corvanta.example',
      'app.corvanta.example',
      'zibbo.example',
      'www.zibbo.example',
    ],
    shareHost: 'share.corvanta.example',
    newsHost: 'news.corvanta.example',
    adminHost: 'admin.corvanta.example',
    musicPlayerHost: 'music.example',
    shortLinkBaseUrl: 'https://cvq.example/',
    faviconOrigin: outside('favicons'),
    mediaOrigin: `${sandboxOrigin}/files`,
    internalStorageOrigin: 'http://storage.internal.example',
    documentViewerUrl: `${outside('document-viewer')}/view`,
    storeListingUrl: `${outside('web')}/store`,
    supportEmail: 'support@corvanta.example',
    reviewSignInEmail: 'jonas@example.com',
    termsPageUrl: `${outside('web')}/terms`,
    corvinRulesUrl: `${outside('web')}/corvin`,
    privacyPageUrl: `${outside('web')}/privacy`,
    defaultAvatarUrl: `${sandboxOrigin}/files/defaults/avatar-1.jpg`,
    stickerUrls: [],
    sentryDsn: '',
    googleWebClientId: '',
    zwipostAuthorizeUrl: `${outside('zwipost')}/authorize`,
    zwipostClientId: 'sandboxclient0000001',
    zwipostRedirectUri: 'https://corvanta.example/auth/zwipost/callback',
    cryptoPriceOrigin: outside('prices'),
    cryptoSimplePriceUrl: `${outside('prices')}/api/v3/simple/price`,
    cryptoPriceKey: 'sandbox',
    walletConnectProjectId: '',
    polygonRpcUrl: `${sandboxOrigin}/chain`,
    blockExplorerBaseUrl: base(outside('explorer')),
    cvqTokenAddress: '0x1000000000000000000000000000000000000001',
    usdcTokenAddress: '0x1000000000000000000000000000000000000002',
    marketplaceTokenAddress: '0x1000000000000000000000000000000000000003',
    cardCheckoutHost: host,
    cardMerchantName: 'Corvanta',
    securitiesIssuer: 'Corvanta Holding',
    flagOrigin: outside('flags'),
    mapTilesBaseUrl: base(outside('tiles')),
    googleMapsOrigin: outside('google-maps'),
    appleMapsOrigin: outside('apple-maps'),
    openStreetMapOrigin: outside('openstreetmap'),
    weatherBaseUrl: base(outside('weather')),
    ipAddressUrl: `${outside('ip')}/`,
    gifBaseUrl: base(outside('gifs')),
    gifKey: 'sandbox',
    shortVideoDomain: 'shortvideo.example',
    emergencyNumber: '112',
  };
}

// The bundler replaces each `process.env.EXPO_PUBLIC_…` by its value, so every name is spelled out.
function releaseEnv(): Env {
  // A missing setting does not stop the start: plain texts and origins become empty, `base` gives
  // "/" and lists have no entries. Only `emergencyNumber` has a real fallback, and its `||` also
  // replaces a setting that is there but empty, which `??` would keep.
  return {
    FennikBaseUrl: base(process.env.EXPO_PUBLIC_API_URL),
    StoreBaseUrl: base(process.env.EXPO_PUBLIC_MARKET_API_URL),
    SocketBaseUrl: origin(process.env.EXPO_PUBLIC_SOCKET_URL),
    rewardsBaseUrl: base(process.env.EXPO_PUBLIC_REWARDS_API_URL),
    bitcoinBaseUrl: base(process.env.EXPO_PUBLIC_BITCOIN_API_URL),
    publicApiBaseUrl: base(process.env.EXPO_PUBLIC_PUBLIC_API_URL),
    ownDomains: list(process.env.EXPO_PUBLIC_OWN_DOMAINS),
    webHost: process.env.EXPO_PUBLIC_WEB_HOST ?? '',
    ownWebHosts: list(process.env.EXPO_PUBLIC_OWN_WEB_HOSTS?.toLowerCase()),
    shareHost: process.env.EXPO_PUBLIC_SHARE_HOST ?? '',
    newsHost: process.env.EXPO_PUBLIC_NEWS_HOST ?? '',
    adminHost: process.env.EXPO_PUBLIC_ADMIN_HOST ?? '',
    musicPlayerHost: process.env.EXPO_PUBLIC_MUSIC_PLAYER_HOST ?? '',
    shortLinkBaseUrl: base(process.env.EXPO_PUBLIC_SHORT_LINK_URL),
    faviconOrigin: origin(process.env.EXPO_PUBLIC_FAVICON_ORIGIN),
    mediaOrigin: origin(process.env.EXPO_PUBLIC_MEDIA_ORIGIN),
    internalStorageOrigin: origin(process.env.EXPO_PUBLIC_INTERNAL_STORAGE_ORIGIN),
    documentViewerUrl: process.env.EXPO_PUBLIC_DOCUMENT_VIEWER_URL ?? '',
    storeListingUrl: process.env.EXPO_PUBLIC_STORE_LISTING_URL ?? '',
    supportEmail: process.env.EXPO_PUBLIC_SUPPORT_EMAIL ?? '',
    reviewSignInEmail: process.env.EXPO_PUBLIC_REVIEW_SIGN_IN_EMAIL ?? '',
    termsPageUrl: process.env.EXPO_PUBLIC_TERMS_PAGE_URL ?? '',
    corvinRulesUrl: process.env.EXPO_PUBLIC_CORVIN_RULES_URL ?? '',
    privacyPageUrl: process.env.EXPO_PUBLIC_PRIVACY_PAGE_URL ?? '',
    defaultAvatarUrl: process.env.EXPO_PUBLIC_DEFAULT_AVATAR_URL ?? '',
    stickerUrls: list(process.env.EXPO_PUBLIC_STICKER_URLS),
    sentryDsn: process.env.EXPO_PUBLIC_SENTRY_DSN ?? '',
    googleWebClientId: process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID ?? '',
    zwipostAuthorizeUrl: process.env.EXPO_PUBLIC_ZWIPOST_AUTHORIZE_URL ?? '',
    zwipostClientId: process.env.EXPO_PUBLIC_ZWIPOST_CLIENT_ID ?? '',
    zwipostRedirectUri: process.env.EXPO_PUBLIC_ZWIPOST_REDIRECT_URI ?? '',
    cryptoPriceOrigin: origin(process.env.EXPO_PUBLIC_CRYPTO_PRICE_ORIGIN),
    cryptoSimplePriceUrl: process.env.EXPO_PUBLIC_CRYPTO_SIMPLE_PRICE_URL ?? '',
    cryptoPriceKey: process.env.EXPO_PUBLIC_CRYPTO_PRICE_KEY ?? '',
    walletConnectProjectId: process.env.EXPO_PUBLIC_WALLET_CONNECT_PROJECT_ID ?? '',
    polygonRpcUrl: process.env.EXPO_PUBLIC_POLYGON_RPC_URL ?? '',
    blockExplorerBaseUrl: base(process.env.EXPO_PUBLIC_BLOCK_EXPLORER_URL),
    cvqTokenAddress: process.env.EXPO_PUBLIC_CVQ_TOKEN_ADDRESS ?? '',
    usdcTokenAddress: process.env.EXPO_PUBLIC_USDC_TOKEN_ADDRESS ?? '',
    marketplaceTokenAddress: process.env.EXPO_PUBLIC_MARKETPLACE_TOKEN_ADDRESS ?? '',
    cardCheckoutHost: process.env.EXPO_PUBLIC_CARD_CHECKOUT_HOST ?? '',
    cardMerchantName: process.env.EXPO_PUBLIC_CARD_MERCHANT_NAME ?? '',
    securitiesIssuer: process.env.EXPO_PUBLIC_SECURITIES_ISSUER ?? '',
    flagOrigin: origin(process.env.EXPO_PUBLIC_FLAG_ORIGIN),
    mapTilesBaseUrl: base(process.env.EXPO_PUBLIC_MAP_TILES_URL),
    googleMapsOrigin: origin(process.env.EXPO_PUBLIC_GOOGLE_MAPS_ORIGIN),
    appleMapsOrigin: origin(process.env.EXPO_PUBLIC_APPLE_MAPS_ORIGIN),
    openStreetMapOrigin: origin(process.env.EXPO_PUBLIC_OPENSTREETMAP_ORIGIN),
    weatherBaseUrl: base(process.env.EXPO_PUBLIC_WEATHER_API_URL),
    ipAddressUrl: process.env.EXPO_PUBLIC_IP_ADDRESS_URL ?? '',
    gifBaseUrl: base(process.env.EXPO_PUBLIC_GIF_API_URL),
    gifKey: process.env.EXPO_PUBLIC_GIF_API_KEY ?? '',
    shortVideoDomain: process.env.EXPO_PUBLIC_SHORT_VIDEO_DOMAIN ?? '',
    emergencyNumber: process.env.EXPO_PUBLIC_EMERGENCY_NUMBER || '112',
  };
}

/**
 * Chosen once, when the module is first loaded. The setting itself is asked and not
 * `sandboxOrigin`, which can be empty although the sandbox is on.
 */
export const env: Env = process.env.EXPO_PUBLIC_SANDBOX === '1' ? sandboxEnv() : releaseEnv();
