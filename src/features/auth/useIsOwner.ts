import { useRight } from './useRight';

/** Whether the member owns the workshop. */
export const useIsOwner = (): boolean => useRight((access) => access?.isOwner === true);
