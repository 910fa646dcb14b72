const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** Lets only the app itself press its notifications' buttons. Their library opens that to every app. */
module.exports = function withPrivateNotifications(config) {
  return withAndroidManifest(config, (mod) => {
    AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.activity = [
      ...(application.activity ?? []),
      {
        $: {
          'android:name': 'app.notifee.core.NotificationReceiverActivity',
          'android:exported': 'false',
          'tools:replace': 'android:exported',
        },
      },
    ];
    return mod;
  });
};
