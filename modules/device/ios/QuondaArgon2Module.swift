import ExpoModulesCore

/// Derives the key that a passphrase opens its vault with.
public class QuondaArgon2Module: Module {
  public func definition() -> ModuleDefinition {
    Name("QuondaArgon2")

    AsyncFunction("derive") {
      (password: Data, salt: Data, memoryKiB: UInt32, iterations: UInt32, parallelism: UInt32, keyLength: Int) throws -> Data in
      var key = [UInt8](repeating: 0, count: keyLength)
      let result = argon2id_hash_raw(
        iterations, memoryKiB, parallelism,
        [UInt8](password), password.count,
        [UInt8](salt), salt.count,
        &key, keyLength
      )
      guard result == ARGON2_OK.rawValue else {
        throw Exception(name: "KeyDerivationException", description: "The key could not be derived (\(result)).")
      }
      return Data(key)
    }
    // All modules share one queue, and files and the secure store would wait behind a slow key.
    .runOnQueue(.global(qos: .userInitiated))
  }
}
