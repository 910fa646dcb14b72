const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** React Native lays out anew by itself after these. Android would otherwise start the app's screens again. */
const HANDLED = ['density', 'fontScale', 'fontWeightAdjustment', 'navigation', 'touchscreen'];

module.exports = function withSteadyActivity(config) {
  return withAndroidManifest(config, (mod) => {
    const { $: attributes } = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults);
    const changes = new Set([...attributes['android:configChanges'].split('|'), ...HANDLED]);
    attributes['android:configChanges'] = [...changes].join('|');
    return mod;
  });
};
