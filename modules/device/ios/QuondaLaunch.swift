import ExpoModulesCore

/// An iPhone writes answers from the network into files of its own, where the app could not delete them.
public class QuondaLaunch: ExpoAppDelegateSubscriber {
  public func subscriberDidRegister() {
    URLCache.shared = URLCache(memoryCapacity: 0, diskCapacity: 0)
  }
}
