/** The half of the app that the user chose: a workshop's, or the vehicle owners'. */
export type AppMode = 'business' | 'customer';

export interface AppModeState {
  /** True once the choice of earlier runs has been read, or a new one was made. */
  readonly ready: boolean;
  readonly mode?: AppMode;
}
