/** Whether a section leads on to a page of all its entries: three are seen at a glance. */
export const hasMore = (entries: readonly unknown[]): boolean => entries.length > 3;
