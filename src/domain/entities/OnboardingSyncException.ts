/** A change of the tour records that the server has not taken. */
export class OnboardingSyncException extends Error {
  override name = 'OnboardingSyncException';

  constructor(
    /** None when no reply came. */
    readonly status: number | undefined,
    /** Whether the same change may be taken later. */
    readonly retryable: boolean,
    options?: ErrorOptions,
  ) {
    super(`status: ${status ?? null}, retryable: ${retryable}`, options);
  }

  override toString(): string {
    return `${this.name}(${this.message})`;
  }
}
