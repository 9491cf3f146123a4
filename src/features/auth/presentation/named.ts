/** Names an input, as the `ref` of its `TextField`: password managers tell the fields of a form apart by that. */
export const named = (name: string) => (input: HTMLInputElement | HTMLTextAreaElement | null) =>
  input?.setAttribute('name', name);
