interface CopiedPictures {
  readonly pictures: readonly string[];
  /** How many of the chosen files are no pictures. */
  readonly unreadable: number;
  /** How many were chosen for which there is no room. */
  readonly leftOut: number;
}

/** Copies as many of several picked pictures as there is room for. One that can't be read costs none of the others. */
export async function copyPictures(picked: readonly (() => Promise<string>)[], room: number): Promise<CopiedPictures> {
  const pictures: string[] = [];
  let unreadable = 0;
  for (const copy of picked) {
    if (pictures.length === room) break;
    const picture = await copy().catch(() => undefined);
    if (picture) pictures.push(picture);
    else unreadable++;
  }
  return { pictures, unreadable, leftOut: picked.length - pictures.length - unreadable };
}
