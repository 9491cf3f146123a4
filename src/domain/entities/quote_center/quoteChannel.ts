interface Sent {
  /** "selected" when the customer asked this workshop, "open" when everybody of the trade. */
  readonly via: string;
}

/** How a request came to the workshop. */
export const quoteChannel = {
  isSelected: ({ via }: Sent): boolean => via === 'selected',

  viaLabelTr: (request: Sent): string => (quoteChannel.isSelected(request) ? 'Size fiyat sordu' : 'Açık talep'),
};
