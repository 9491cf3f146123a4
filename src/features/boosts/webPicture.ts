/** The address of a picture on the web; none for any other text. */
export const webPicture = (address: string | undefined): string | undefined =>
  address && /^https?:\/\//.test(address) ? address : undefined;
