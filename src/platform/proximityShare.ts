/** Hands a link to a phone that is held close to this one. */
export interface ProximityShare {
  isSupported(): Promise<boolean>;
  /** The link that goes over from now on. False when the phone did not take it. */
  setLink(link: string): Promise<boolean>;
  clear(): Promise<void>;
}

/** Neither Android nor a browser does it. */
export const unsupportedProximityShare: ProximityShare = {
  isSupported: async () => false,
  setLink: async () => false,
  clear: async () => {},
};
