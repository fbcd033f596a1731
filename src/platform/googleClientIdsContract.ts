/** What Google knows this app by, on each kind of device. Empty where whoever publishes it has registered none. */
export interface GoogleClientIds {
  readonly iosClientId: string;
  readonly androidClientId: string;
  readonly webClientId: string;
}
