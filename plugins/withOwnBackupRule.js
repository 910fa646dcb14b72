const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** Makes the app's `allowBackup` win. A library that declares the opposite would stop the manifest merge. */
module.exports = function withOwnBackupRule(config) {
  return withAndroidManifest(config, (mod) => {
    AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    const { $: attributes } = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    const replaced = new Set(attributes['tools:replace']?.split(',')).add('android:allowBackup');
    attributes['tools:replace'] = [...replaced].join(',');
    return mod;
  });
};
