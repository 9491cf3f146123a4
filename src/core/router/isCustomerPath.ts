/** Whether a page belongs to the vehicle owners' half of the app. Takes a path without its query. */
export const isCustomerPath = (path: string): boolean => path === '/m' || path.startsWith('/m/');
