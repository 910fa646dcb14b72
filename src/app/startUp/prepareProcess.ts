// Runs once per process, also when a background push starts it with no screen.
// Nothing that is loaded from here may read the palette: the theme has not booted yet.
import './installRandomSource';
import 'react-native-gesture-handler';
import '@/platform/intlPolyfills';

import { displayIncomingCallNotification } from '@/calls/notifications/callNotifications';
import { initBetaWatermark } from '@/config/betaWatermark';
import { crashReporter } from '@/platform/crashReporter';
import { push } from '@/platform/push';
import { splash } from '@/platform/splash';

import { watchNotificationEvents } from '@/app/push/notificationPresses';

splash.keep();
crashReporter.start();
void initBetaWatermark();
push.setBackgroundHandler(async ({ data }) => {
  if (data.type === 'CALL') await displayIncomingCallNotification(data);
});
watchNotificationEvents();
