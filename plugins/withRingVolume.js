const withEditedSource = require('./withEditedSource');

const USE = 'AudioAttributes.USAGE_NOTIFICATION';

/** Many phones have a volume for notifications and another for calls. The library would ring with that of the former. */
module.exports = (config) =>
  withEditedSource(config, {
    plugin: 'withRingVolume',
    file: 'react-native-notify-kit/android/src/main/java/app/notifee/core/ChannelManager.java',
    from: `.setUsage(${USE})`,
    to: `.setUsage(channelModel.getSound().startsWith("call_") ? ${USE}_RINGTONE : ${USE})`,
  });
