/** How the inbox of quote requests is parted. */
export const QuoteTab = {
  newRequests: { wire: 'new', label: 'Yeni' },
  offered: { wire: 'offered', label: 'Teklif verdiklerim' },
  won: { wire: 'won', label: 'Kabul edilenler' },
  closed: { wire: 'closed', label: 'Kapananlar' },
};
export type QuoteTab = keyof typeof QuoteTab;
