const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * Stripe's file provider claims the authority through which the web view hands photos to a page. Stripe would only
 * share exports by it, which the app never asks for.
 */
module.exports = function withoutStripeFiles(config) {
  return withAndroidManifest(config, (mod) => {
    AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.provider = [
      ...(application.provider ?? []),
      { $: { 'android:name': 'com.reactnativestripesdk.StripeFileProvider', 'tools:node': 'remove' } },
    ];
    return mod;
  });
};
