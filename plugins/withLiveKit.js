const { AndroidConfig, CodeGenerator, withMainApplication } = require('expo/config-plugins');

/** Starts the calls kit with the app, and lets members share their screen. Its own plugin refuses this version. */
module.exports = function withLiveKit(config) {
  const permitted = AndroidConfig.Permissions.withPermissions(config, [
    'android.permission.FOREGROUND_SERVICE_MEDIA_PROJECTION',
  ]);

  return withMainApplication(permitted, (mod) => {
    mod.modResults.contents = CodeGenerator.mergeContents({
      tag: 'livekit',
      src: mod.modResults.contents,
      // It also turns on the foreground service that sharing a screen needs.
      newSrc: '    com.livekit.reactnative.LiveKitReactNative.setup(this)',
      anchor: /super\.onCreate\(\)/,
      offset: 1,
      comment: '//',
    }).contents;
    return mod;
  });
};
