/** The phone's own word that the app is genuine. A browser has none to give. */
export interface Attestation {
  activate(): Promise<void>;
  /** The present one; it is renewed by the phone. */
  token(): Promise<string | undefined>;
}
