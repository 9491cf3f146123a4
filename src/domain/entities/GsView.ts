/** How the "Genel Servis" verification is shown. */
export interface GsView {
  readonly tone: 'ready' | 'wait' | 'flow' | 'stop';
  readonly label: string;
  readonly message: string;
  /** Whether to offer a request. */
  readonly canRequest: boolean;
  /** Why the member may not send one. */
  readonly permissionNote?: string;
}
