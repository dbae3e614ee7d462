package rewards.phone

import android.app.ActivityManager
import android.app.AppOpsManager
import android.app.usage.UsageEvents
import android.app.usage.UsageStatsManager
import android.content.Context
import android.content.Intent
import android.os.Process
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** What Android knows about other apps, unprocessed. The rest is done in TypeScript. */
class PhoneModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()
  private val usageStats
    get() = context.getSystemService(Context.USAGE_STATS_SERVICE) as UsageStatsManager

  override fun definition() = ModuleDefinition {
    Name("Phone")

    AsyncFunction("hasUsageAccess") {
      val appOps = context.getSystemService(Context.APP_OPS_SERVICE) as AppOpsManager
      val permission = AppOpsManager.OPSTR_GET_USAGE_STATS
      appOps.checkOpNoThrow(permission, Process.myUid(), context.packageName) == AppOpsManager.MODE_ALLOWED
    }

    AsyncFunction("usage") { interval: Int, since: Long, packageNames: List<String> ->
      usageStats.queryUsageStats(interval, since, System.currentTimeMillis())
        .filter { it.packageName in packageNames }
        .map { mapOf("packageName" to it.packageName, "totalTimeInForeground" to it.totalTimeInForeground) }
    }

    AsyncFunction("usageEvents") { since: Long, types: List<Int> ->
      val events = usageStats.queryEvents(since, System.currentTimeMillis())
      val found = mutableListOf<Map<String, Any?>>()
      val event = UsageEvents.Event()
      while (events.getNextEvent(event)) {
        if (event.eventType in types) found += describe(event)
      }
      found
    }

    AsyncFunction("launchableApps") {
      val launchable = Intent(Intent.ACTION_MAIN).addCategory(Intent.CATEGORY_LAUNCHER)
      context.packageManager.queryIntentActivities(launchable, 0).map { it.activityInfo.packageName }.distinct()
    }

    AsyncFunction("isInstalled") { packageName: String -> launchIntent(packageName) != null }

    AsyncFunction("launch") { packageName: String ->
      val intent = launchIntent(packageName)
      if (intent != null) appContext.throwingActivity.startActivity(intent)
      intent != null
    }

    AsyncFunction("memory") {
      val memory = ActivityManager.MemoryInfo()
      (context.getSystemService(Context.ACTIVITY_SERVICE) as ActivityManager).getMemoryInfo(memory)
      mapOf("total" to memory.totalMem, "available" to memory.availMem)
    }
  }

  private fun launchIntent(packageName: String) = context.packageManager.getLaunchIntentForPackage(packageName)

  private fun describe(event: UsageEvents.Event) = mapOf(
    "type" to event.eventType,
    "time" to event.timeStamp,
    "packageName" to event.packageName,
    "screen" to event.className,
  )
}
