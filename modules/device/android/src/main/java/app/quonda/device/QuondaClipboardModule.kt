package app.quonda.device

import android.app.AlarmManager
import android.app.PendingIntent
import android.content.BroadcastReceiver
import android.content.ClipData
import android.content.ClipboardManager
import android.content.Context
import android.content.Intent
import android.os.Build
import android.os.PersistableBundle
import android.os.SystemClock
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Copies a secret for a short while. */
class QuondaClipboardModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("QuondaClipboard")

    AsyncFunction("copy") { text: String, seconds: Int ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      val clip = ClipData.newPlainText("", text)
      // Written out, since the constant is as young as Android 13. It keeps the text out of the system's preview.
      clip.description.extras = PersistableBundle().apply { putBoolean("android.content.extra.IS_SENSITIVE", true) }
      context.clipboard.setPrimaryClip(clip)
      cleanAfter(context, seconds)
    }
  }

  /**
   * By an alarm, which also rings when the app stands still in the background or is gone. Without a permission of its
   * own it may ring a minute late, and later while the phone sleeps.
   */
  private fun cleanAfter(context: Context, seconds: Int) {
    val cleaner = Intent(context, ClipboardCleaner::class.java)
    val ring = PendingIntent.getBroadcast(context, 0, cleaner, PendingIntent.FLAG_IMMUTABLE)
    val alarms = context.getSystemService(Context.ALARM_SERVICE) as AlarmManager
    alarms.set(AlarmManager.ELAPSED_REALTIME_WAKEUP, SystemClock.elapsedRealtime() + seconds * 1000L, ring)
  }
}

/** Clears whatever is on the clipboard: in the background no app may look at it first. */
class ClipboardCleaner : BroadcastReceiver() {
  override fun onReceive(context: Context, intent: Intent) {
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.P) {
      context.clipboard.clearPrimaryClip()
    } else {
      context.clipboard.setPrimaryClip(ClipData.newPlainText("", ""))
    }
  }
}

private val Context.clipboard: ClipboardManager
  get() = getSystemService(Context.CLIPBOARD_SERVICE) as ClipboardManager
