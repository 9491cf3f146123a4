export const MOST_SERVICES = 50;
export const LONGEST_SERVICE = 120;

const tidy = (service: string) => service.trim().replace(/\s+/g, ' ');

/** What services are compared by. Not the Turkish way: the server's own suggestions are written in either case. */
export const foldService = (service: string): string => tidy(service).toLowerCase();

/** The list with one more, unless it is full or has it already. */
export function addService(services: readonly string[], typed: string): readonly string[] {
  const service = tidy(typed).slice(0, LONGEST_SERVICE);
  const isThere = services.some((other) => foldService(other) === foldService(service));
  return !service || isThere || services.length >= MOST_SERVICES ? services : [...services, service];
}
