/** What is told to the view that stands in the place of a failed one. */
export interface Fault {
  readonly error: unknown;
  readonly onRetry: () => void;
}
