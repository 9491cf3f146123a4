/** The plate of a registered vehicle that is close to the one that was read. */
export interface PlateSuggestion {
  /** Compact. */
  readonly plate: string;
  readonly display: string;
  readonly country?: string;
}
