const withEditedSource = require('./withEditedSource');

const START = 'MediaProjectionService.launch(activity);';
const SERVICES =
  '((android.app.ActivityManager) activity.getSystemService(Context.ACTIVITY_SERVICE)).getRunningServices(100)';
const IS_UP = 'running.foreground && running.service.getClassName().endsWith("MediaProjectionService")';
const WAIT = `for (int looks = 0; looks < 100 && ${SERVICES}.stream().noneMatch(running -> ${IS_UP}); looks++) android.os.SystemClock.sleep(20);`;

/**
 * Android gives the screen only to an app whose service for that is up. The library asks for it while the service still
 * starts, and keeps the refusal to itself: the others would see black.
 */
module.exports = (config) =>
  withEditedSource(config, {
    plugin: 'withSharedScreen',
    file: '@livekit/react-native-webrtc/android/src/main/java/com/oney/WebRTCModule/GetUserMediaImpl.java',
    from: START,
    to: `${START} ${WAIT}`,
  });
