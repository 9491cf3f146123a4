/** What was written, with what the server says to it. */
export interface Told<T> {
  readonly value: T;
  readonly message: string;
}
