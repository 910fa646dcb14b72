package expo.modules.proximity

import android.content.Context
import android.hardware.Sensor
import android.hardware.SensorEvent
import android.hardware.SensorEventListener
import android.hardware.SensorManager
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class ProximityModule : Module() {
  private val sensors: SensorManager?
    get() = appContext.reactContext?.getSystemService(Context.SENSOR_SERVICE) as? SensorManager

  private val listener = object : SensorEventListener {
    // Most sensors report only two values: their whole range when clear, and less when covered.
    override fun onSensorChanged(event: SensorEvent) {
      sendEvent("onChange", mapOf("isNear" to (event.values[0] < event.sensor.maximumRange)))
    }

    override fun onAccuracyChanged(sensor: Sensor?, accuracy: Int) = Unit
  }

  private fun start() {
    val sensor = sensors?.getDefaultSensor(Sensor.TYPE_PROXIMITY) ?: return
    sensors?.registerListener(listener, sensor, SensorManager.SENSOR_DELAY_NORMAL)
  }

  private fun stop() {
    sensors?.unregisterListener(listener)
  }

  override fun definition() = ModuleDefinition {
    Name("Proximity")
    Events("onChange")
    OnStartObserving { start() }
    OnStopObserving { stop() }
    OnDestroy { stop() }
  }
}
