package expo.modules.proximity

import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import android.hardware.Sensor
import android.hardware.SensorEvent
import android.hardware.SensorEventListener
import android.hardware.SensorManager
import android.media.AudioDeviceInfo
import android.media.AudioManager
import android.os.PowerManager
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class ProximityModule : Module() {
  private val audio: AudioManager?
    get() = appContext.reactContext?.getSystemService(Context.AUDIO_SERVICE) as? AudioManager

  private val sensors: SensorManager?
    get() = appContext.reactContext?.getSystemService(Context.SENSOR_SERVICE) as? SensorManager

  /** While it is held, Android turns the display off at the ear, where a cheek would press what is on it. */
  private val darkness: PowerManager.WakeLock? by lazy {
    val power = appContext.reactContext?.getSystemService(Context.POWER_SERVICE) as? PowerManager
    val level = PowerManager.PROXIMITY_SCREEN_OFF_WAKE_LOCK
    if (power?.isWakeLockLevelSupported(level) == true) power.newWakeLock(level, "corvanta:ear") else null
  }

  private val listener = object : SensorEventListener {
    // Most sensors report only two values: their whole range when clear, and less when covered.
    override fun onSensorChanged(event: SensorEvent) {
      val isCovered = event.values[0] < event.sensor.maximumRange
      // Whoever wears earphones has the phone in a pocket, not at the ear.
      sendEvent("onChange", mapOf("isNear" to (isCovered && !hasEarphones())))
    }

    override fun onAccuracyChanged(sensor: Sensor?, accuracy: Int) = Unit
  }

  private val unplugging = object : BroadcastReceiver() {
    override fun onReceive(context: Context, intent: Intent) {
      sendEvent("onUnplugged", mapOf<String, Any?>())
    }
  }

  private fun hasEarphones(): Boolean =
    audio?.getDevices(AudioManager.GET_DEVICES_OUTPUTS)?.any { it.type in EARPHONES } ?: false

  private fun start() {
    val sensor = sensors?.getDefaultSensor(Sensor.TYPE_PROXIMITY) ?: return
    sensors?.registerListener(listener, sensor, SensorManager.SENSOR_DELAY_NORMAL)
    darkness?.acquire()
  }

  private fun stop() {
    sensors?.unregisterListener(listener)
    // It stays dark until the phone leaves the ear.
    darkness?.let { if (it.isHeld) it.release(PowerManager.RELEASE_FLAG_WAIT_FOR_NO_PROXIMITY) }
  }

  private fun startAwaitingUnplugging() {
    val filter = IntentFilter(AudioManager.ACTION_AUDIO_BECOMING_NOISY)
    appContext.reactContext?.registerReceiver(unplugging, filter)
  }

  private fun stopAwaitingUnplugging() {
    // Android throws when nothing is registered.
    runCatching { appContext.reactContext?.unregisterReceiver(unplugging) }
  }

  override fun definition() = ModuleDefinition {
    Name("Proximity")
    Events("onChange", "onUnplugged")
    Function("audioMode") { audio?.mode ?: AudioManager.MODE_NORMAL }
    OnStartObserving("onChange") { start() }
    OnStopObserving("onChange") { stop() }
    OnStartObserving("onUnplugged") { startAwaitingUnplugging() }
    OnStopObserving("onUnplugged") { stopAwaitingUnplugging() }
    OnDestroy {
      stop()
      stopAwaitingUnplugging()
    }
  }

  private companion object {
    val EARPHONES = setOf(
      AudioDeviceInfo.TYPE_WIRED_HEADSET,
      AudioDeviceInfo.TYPE_WIRED_HEADPHONES,
      AudioDeviceInfo.TYPE_USB_HEADSET,
      AudioDeviceInfo.TYPE_BLUETOOTH_A2DP,
      AudioDeviceInfo.TYPE_BLE_HEADSET,
      AudioDeviceInfo.TYPE_HEARING_AID
    )
  }
}
