package app.quonda.device

import android.accounts.Account
import android.app.Activity
import android.content.Context
import android.content.IntentSender
import com.google.android.gms.auth.api.identity.AuthorizationRequest
import com.google.android.gms.auth.api.identity.AuthorizationResult
import com.google.android.gms.auth.api.identity.ClearTokenRequest
import com.google.android.gms.auth.api.identity.Identity
import com.google.android.gms.common.api.ApiException
import com.google.android.gms.common.api.CommonStatusCodes
import com.google.android.gms.common.api.Scope
import expo.modules.kotlin.Promise
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.util.concurrent.ConcurrentHashMap

private const val DRIVE_APP_FOLDER = "https://www.googleapis.com/auth/drive.appdata"
private const val CONSENT = 8460

/** Gives tokens for the app's hidden folder in the Drive of an account on this phone. Play services keep them. */
class QuondaGoogleModule : Module() {
  /** Who waits for a token, by request. Whoever takes a promise out settles it, so each is settled once. */
  private val waiting = ConcurrentHashMap<String, Promise>()

  /** The request whose question stands before the person. */
  @Volatile private var asking: String? = null

  override fun definition() = ModuleDefinition {
    Name("QuondaGoogle")

    AsyncFunction("authorize") { requestId: String, account: String?, interactive: Boolean, promise: Promise ->
      waiting[requestId] = promise
      val request = AuthorizationRequest.builder().setRequestedScopes(listOf(Scope(DRIVE_APP_FOLDER)))
      if (account != null) request.setAccount(Account(account, "com.google"))
      Identity.getAuthorizationClient(context).authorize(request.build())
        .addOnSuccessListener { result ->
          when {
            !result.hasResolution() -> finish(requestId, result)
            interactive -> ask(requestId, result)
            else -> fail(requestId, "E_GOOGLE_SIGN_IN")
          }
        }
        .addOnFailureListener { error -> fail(requestId, codeOf(error), error) }
    }

    AsyncFunction("clearToken") { _: String, accessToken: String, promise: Promise ->
      Identity.getAuthorizationClient(context).clearToken(ClearTokenRequest.builder().setToken(accessToken).build())
        .addOnSuccessListener { promise.resolve() }
        .addOnFailureListener { error -> promise.reject(codeOf(error), error.message, error) }
    }

    AsyncFunction("cancel") { requestId: String -> fail(requestId, "E_GOOGLE_CANCELLED") }

    OnActivityResult { activity, (requestCode, resultCode, data) ->
      val requestId = asking
      if (requestCode != CONSENT || requestId == null) return@OnActivityResult
      asking = null
      if (resultCode != Activity.RESULT_OK) return@OnActivityResult fail(requestId, "E_GOOGLE_CANCELLED")
      try {
        finish(requestId, Identity.getAuthorizationClient(activity).getAuthorizationResultFromIntent(data))
      } catch (error: ApiException) {
        fail(requestId, codeOf(error), error)
      }
    }
  }

  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  /** Lets the person choose an account and agree. */
  private fun ask(requestId: String, result: AuthorizationResult) {
    val activity = appContext.currentActivity
    val question = result.pendingIntent
    if (activity == null || question == null || !waiting.containsKey(requestId)) {
      return fail(requestId, "E_GOOGLE_CANCELLED")
    }
    asking?.let { fail(it, "E_GOOGLE_CANCELLED") }
    asking = requestId
    try {
      activity.startIntentSenderForResult(question.intentSender, CONSENT, null, 0, 0, 0)
    } catch (error: IntentSender.SendIntentException) {
      asking = null
      fail(requestId, "E_GOOGLE_FAILED", error)
    }
  }

  private fun finish(requestId: String, result: AuthorizationResult) {
    val token = result.accessToken ?: return fail(requestId, "E_GOOGLE_SIGN_IN")
    waiting.remove(requestId)?.resolve(token)
  }

  private fun fail(requestId: String, code: String, cause: Throwable? = null) {
    waiting.remove(requestId)?.reject(code, cause?.message, cause)
  }

  private fun codeOf(error: Exception) = when ((error as? ApiException)?.statusCode) {
    CommonStatusCodes.CANCELED -> "E_GOOGLE_CANCELLED"
    CommonStatusCodes.NETWORK_ERROR, CommonStatusCodes.TIMEOUT -> "E_GOOGLE_NETWORK"
    CommonStatusCodes.SIGN_IN_REQUIRED, CommonStatusCodes.INVALID_ACCOUNT -> "E_GOOGLE_SIGN_IN"
    else -> "E_GOOGLE_FAILED"
  }
}
