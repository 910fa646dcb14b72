/**
 * Copies a folder of sounds into the Android project's raw resources, then names the default
 * notification icon in the manifest.
 */
const { cpSync } = require('node:fs');
const path = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

/** Ships the channels' sounds, and gives pushes that the system draws the app's own small icon. */
module.exports = function withNotificationResources(config, { sounds, icon }) {
  const withSounds = withDangerousMod(config, [
    'android',
    (mod) => {
      const { projectRoot, platformProjectRoot } = mod.modRequest;
      // The folder's contents land directly in `res/raw`, over files of the same name.
      cpSync(path.join(projectRoot, sounds), path.join(platformProjectRoot, 'app/src/main/res/raw'), {
        recursive: true,
      });
      return mod;
    },
  ]);

  return withAndroidManifest(withSounds, (mod) => {
    // This writes only a reference: a drawable called `icon` has to exist by the time Android
    // links resources.
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(
      AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults),
      'com.google.firebase.messaging.default_notification_icon',
      `@drawable/${icon}`,
      'resource',
    );
    return mod;
  });
};
