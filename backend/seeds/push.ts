/** A message as it reaches a phone. */
interface PushMessage {
  readonly id: string;
  readonly title?: string | undefined;
  readonly body?: string | undefined;
  readonly data: Readonly<Record<string, string>>;
}

/** Which phones get messages, by the token of each. */
export const push = () => ({
  /** Whose phone it is, by user id. A phone may be known on both sides of the app. */
  staffPhones: new Map<string, number>(),
  /** Phones by the id of a vehicle owner's account. */
  customerPhones: new Map<string, number>(),
  /** The phones that listen now. */
  openPhones: new Map<string, (message: PushMessage) => void>(),
});
