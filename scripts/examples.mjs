/** What of the demo workshop and its customers stands for the ids in an address. */
const EXAMPLES = {
  '/customers/:id': 1,
  '/job-pool/leads/:id': 2,
  '/legal-docs/:key': 'terms',
  '/m/garaj/:id': 1,
  '/m/isletme/:slug': 'aydin-oto-servis',
  '/m/sanayi-sitesi/:slug': 'istanbul-ikitelli-osb',
  '/m/teklifler/:id': 1,
  '/orders/:id': 162,
  '/parts-suppliers/:id': 1,
  '/quote-requests/:id': 4054,
  '/supplier-orders/:id': 25,
  '/vehicles/:id': 1,
};

/** An address that a route's path stands for. */
export const filledIn = (path) => {
  const pattern = Object.keys(EXAMPLES).find((start) => path.startsWith(start));
  return pattern ? path.replace(/:\w+/, EXAMPLES[pattern]) : path;
};
