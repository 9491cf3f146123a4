/** Says on which phones the signed-in member gets messages. */
export interface DeviceTokenApi {
  register(token: string): Promise<void>;
  /** Also works once the member has signed out. */
  unregister(token: string): Promise<void>;
}
