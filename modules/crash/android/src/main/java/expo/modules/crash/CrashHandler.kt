package expo.modules.crash

import android.content.Context
import android.content.pm.PackageManager
import android.os.Handler
import android.os.Looper
import android.os.SystemClock
import com.facebook.react.bridge.ReactMarker
import com.facebook.react.bridge.ReactMarkerConstants
import expo.modules.core.interfaces.ReactNativeHostHandler

/** How long the updates library goes on repairing a start once the first view has been drawn. */
private const val RECOVERY_MS = 10_000L

/**
 * Closes the app after an error that nothing caught, so that the next tap on its icon starts it anew. React Native has
 * ended itself by then, and Expo leaves the empty screen to the updates library, which heeds only errors at the start.
 */
class CrashHandler(private val context: Context) : ReactNativeHostHandler {
  @Volatile
  private var drawnAt: Long? = null

  private val markers = ReactMarker.MarkerListener { name, _, _ ->
    if (name == ReactMarkerConstants.CONTENT_APPEARED && drawnAt == null) {
      drawnAt = SystemClock.elapsedRealtime()
    }
  }

  init {
    ReactMarker.addListener(markers)
  }

  private fun hasUpdateServer(): Boolean {
    val info = context.packageManager.getApplicationInfo(context.packageName, PackageManager.GET_META_DATA)
    return info.metaData?.getBoolean("expo.modules.updates.ENABLED", true) ?: true
  }

  /** The updates library then starts an older or newer version, or closes the app itself. */
  private fun isBeingRepaired(): Boolean {
    val since = drawnAt ?: return hasUpdateServer()
    return SystemClock.elapsedRealtime() - since < RECOVERY_MS && hasUpdateServer()
  }

  override fun onReactInstanceException(useDeveloperSupport: Boolean, exception: Exception) {
    if (useDeveloperSupport || isBeingRepaired()) return
    // Later, so that the other handlers hear of it first.
    Handler(Looper.getMainLooper()).post { throw exception }
  }
}
