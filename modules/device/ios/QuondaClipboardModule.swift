import ExpoModulesCore
import UIKit
import UniformTypeIdentifiers

/// Copies a secret for a short while. The system clears it, and hands it to no other device.
public class QuondaClipboardModule: Module {
  public func definition() -> ModuleDefinition {
    Name("QuondaClipboard")

    AsyncFunction("copy") { (text: String, seconds: Double) in
      UIPasteboard.general.setItems(
        [[UTType.utf8PlainText.identifier: text]],
        options: [.localOnly: true, .expirationDate: Date(timeIntervalSinceNow: seconds)]
      )
    }
    .runOnQueue(.main)
  }
}
