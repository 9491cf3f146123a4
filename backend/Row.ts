/** A record as it travels: the keys and values of the API's JSON. */
export type Row = { id: number } & Record<string, unknown>;
