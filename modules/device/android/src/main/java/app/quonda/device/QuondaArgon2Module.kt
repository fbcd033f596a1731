package app.quonda.device

import com.lambdapioneer.argon2kt.Argon2Kt
import com.lambdapioneer.argon2kt.Argon2Mode
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.withContext

/** Derives the key that a passphrase opens its vault with. */
@OptIn(ExperimentalStdlibApi::class)
class QuondaArgon2Module : Module() {
  override fun definition() = ModuleDefinition {
    Name("QuondaArgon2")

    AsyncFunction("derive") Coroutine { password: ByteArray, salt: ByteArray, memoryKiB: Int, iterations: Int, parallelism: Int, keyLength: Int ->
      // All modules share one thread, and files and the secure store would wait behind a slow key.
      withContext(Dispatchers.Default) {
        Argon2Kt()
          .hash(Argon2Mode.ARGON2_ID, password, salt, iterations, memoryKiB, parallelism, keyLength)
          .rawHashAsHexadecimal(false)
          .hexToByteArray()
      }
    }
  }
}
