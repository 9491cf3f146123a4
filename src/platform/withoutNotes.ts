import { FormatError } from '~/core/utils/errors';

/** A part of an MP4 or MOV file, which may hold others. Positions are those of the file. */
interface Box {
  readonly type: string;
  readonly start: number;
  readonly content: number;
  readonly end: number;
}

/** What players need. The rest are notes, such as where the film was taken; each maker has its own place for that. */
const PLAYED = new Set([
  ...['ftyp', 'styp', 'sidx', 'moov', 'moof', 'mfra', 'mdat'],
  ...['mvhd', 'iods', 'mvex', 'trak'],
  ...['tkhd', 'tapt', 'edts', 'tref', 'mdia'],
]);
/** Parts of it that hold notes as well. */
const MIXED = ['moov', 'trak'];

/** A size and a type, of four bytes each; long sizes follow behind. */
const HEAD = 8;

async function readBox(film: Blob, start: number, limit: number): Promise<Box> {
  const head = await film.slice(start, start + 16).arrayBuffer();
  const view = new DataView(head);
  const type = new TextDecoder('latin1').decode(head.slice(4, 8));
  const size = view.getUint32(0);
  const isLong = size === 1;
  const content = start + (isLong ? 16 : HEAD);
  // The last one may leave its size open.
  const end = size === 0 ? limit : start + (isLong ? Number(view.getBigUint64(HEAD)) : size);
  if (end < content || end > limit) throw new FormatError('The film is damaged, or of another kind');
  return { type, start, content, end };
}

async function* boxesIn(film: Blob, from: number, limit: number): AsyncGenerator<Box> {
  for (let start = from; start + HEAD <= limit; ) {
    const box = await readBox(film, start, limit);
    yield box;
    if (MIXED.includes(box.type)) yield* boxesIn(film, box.content, box.end);
    start = box.end;
  }
}

/**
 * The same film without what its camera has noted of it. Blanks take the place of the notes, so that everything else stays
 * where players look for it; the pictures and the sound are not even read. Fails when notes can't be told from them.
 */
export async function withoutNotes(film: File): Promise<File> {
  const parts: BlobPart[] = [];
  let copied = 0;
  let isFilm = false;
  for await (const { type, start, content, end } of boxesIn(film, 0, film.size)) {
    isFilm ||= type === 'mvhd';
    if (PLAYED.has(type)) continue;
    parts.push(film.slice(copied, start + 4), 'free', film.slice(start + HEAD, content), new Uint8Array(end - content));
    copied = end;
  }
  if (!isFilm) throw new FormatError('This is no film');
  return new File([...parts, film.slice(copied)], film.name, { type: film.type });
}
