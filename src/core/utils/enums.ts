/** How a member travels: "waitingParts" as "waiting_parts". */
export function snakeCase(name: string): string {
  return name.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);
}

function camelCase(text: string): string {
  return text.replace(/_([a-z])/g, (_, letter: string) => letter.toUpperCase());
}

interface EnumMember {
  readonly wire: string;
  readonly label: string;
}

export type EnumTable<Name extends string> = Readonly<Record<Name, EnumMember>>;

/**
 * A closed vocabulary: its members in order, each with its Turkish label.
 *
 * ```ts
 * export const DeviceStatus = enumTable({ active: 'Aktif', retired: 'Emekli' });
 * export type DeviceStatus = keyof typeof DeviceStatus;
 * ```
 * A value is the member's name; `DeviceStatus[status].label` shows it and `.wire` sends it.
 */
export function enumTable<Name extends string>(labels: Readonly<Record<Name, string>>): EnumTable<Name> {
  const members = Object.entries<string>(labels).map(([name, label]) => [name, { wire: snakeCase(name), label }]);
  return Object.fromEntries(members) as EnumTable<Name>;
}

export function enumValues<Name extends string>(table: Readonly<Record<Name, unknown>>): Name[] {
  return Object.keys(table) as Name[];
}

/** The member that the text names, in its wire form or its own spelling. */
export function findEnum<Name extends string>(
  table: Readonly<Record<Name, unknown>>,
  value: unknown,
): Name | undefined {
  if (value === null || value === undefined) return undefined;
  const text = String(value);
  const name = Object.hasOwn(table, text) ? text : camelCase(text);
  return Object.hasOwn(table, name) ? (name as Name) : undefined;
}

export function readEnum<Name extends string>(
  table: Readonly<Record<Name, unknown>>,
  value: unknown,
  fallback: NoInfer<Name>,
): Name {
  return findEnum(table, value) ?? fallback;
}

/** None when nothing was sent. */
export function optionalEnum<Name extends string>(
  table: Readonly<Record<Name, unknown>>,
  value: unknown,
  fallback: NoInfer<Name>,
): Name | undefined {
  return value === null || value === undefined ? undefined : readEnum(table, value, fallback);
}
