import { FormatError } from '~/core/utils/errors';

/** Part of a file. Positions are those of the file. */
interface Span {
  readonly content: number;
  readonly end: number;
}

/** What an MP4 or MOV file is made of; it may hold others. */
interface Box extends Span {
  readonly type: string;
  readonly start: number;
}

/** What players need. The rest are notes, such as where the film was taken; each maker has its own place for that. */
const PLAYED = new Set([
  ...['ftyp', 'styp', 'sidx', 'moov', 'moof', 'mfra', 'mdat'],
  ...['mvhd', 'iods', 'mvex', 'trak'],
  ...['tkhd', 'tapt', 'edts', 'tref', 'mdia'],
]);
/** Parts of it that hold notes as well. */
const MIXED = ['moov', 'trak'];
/** Tracks that are seen or heard. Others may tell where the camera was at each moment. */
const SHOWN = ['vide', 'soun'];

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

async function* boxesIn(film: Blob, { content, end }: Span): AsyncGenerator<Box> {
  for (let start = content; start + HEAD <= end; ) {
    const box = await readBox(film, start, end);
    yield box;
    start = box.end;
  }
}

/** The first of each type, one inside the other. */
async function boxAt(film: Blob, around: Span, [type, ...inner]: readonly string[]): Promise<Box | undefined> {
  for await (const box of boxesIn(film, around)) {
    if (box.type === type) return inner.length > 0 ? boxAt(film, box, inner) : box;
  }
  return undefined;
}

const contentOf = (film: Blob, { content, end }: Span) => film.slice(content, end).arrayBuffer();

async function isShown(film: Blob, track: Box): Promise<boolean> {
  const handler = await boxAt(film, track, ['mdia', 'hdlr']);
  const kind = handler && new TextDecoder('latin1').decode(await contentOf(film, handler)).slice(8, 12);
  return kind !== undefined && SHOWN.includes(kind);
}

async function notesIn(film: Blob, around: Span): Promise<Box[]> {
  const notes: Box[] = [];
  for await (const box of boxesIn(film, around)) {
    const isPlayed = PLAYED.has(box.type) && (box.type !== 'trak' || (await isShown(film, box)));
    if (!isPlayed) notes.push(box);
    else if (MIXED.includes(box.type)) notes.push(...(await notesIn(film, box)));
  }
  return notes;
}

/** Where the pieces of a track begin, which lie among those of the others. */
async function piecesOf(film: Blob, track: Box): Promise<number[]> {
  const tables = ['mdia', 'minf', 'stbl'];
  const short = await boxAt(film, track, [...tables, 'stco']);
  const table = short ?? (await boxAt(film, track, [...tables, 'co64']));
  if (!table) return [];
  const view = new DataView(await contentOf(film, table));
  const pieceAt = (i: number) => (short ? view.getUint32(8 + 4 * i) : Number(view.getBigUint64(8 + 8 * i)));
  return Array.from({ length: view.getUint32(4) }, (_, i) => pieceAt(i));
}

/** The pieces of the tracks that nobody sees or hears. Each goes up to whatever comes next. */
async function unseenPieces(film: Blob, whole: Span, description: Span): Promise<Span[]> {
  const edges: { at: number; isUnseen: boolean }[] = [];
  for await (const { end } of boxesIn(film, whole)) edges.push({ at: end, isUnseen: false });
  for await (const track of boxesIn(film, description)) {
    if (track.type !== 'trak') continue;
    const isUnseen = !(await isShown(film, track));
    for (const at of await piecesOf(film, track)) edges.push({ at, isUnseen });
  }
  edges.sort((one, other) => one.at - other.at);
  return edges.flatMap(({ at, isUnseen }, i) =>
    isUnseen ? [{ content: at, end: edges[i + 1]?.at ?? film.size }] : [],
  );
}

/**
 * A film without what its camera has noted of it. Blanks take the place of the notes, so that everything else
 * stays where players look for it; the pictures and the sound are not even read. Fails when notes can't be told from
 * them.
 */
export async function withoutNotes(film: File): Promise<File> {
  const whole = { content: 0, end: film.size };
  const notes = await notesIn(film, whole);
  const description = await boxAt(film, whole, ['moov']);
  if (!description || !(await boxAt(film, description, ['mvhd']))) throw new FormatError('This is no film');
  const renamed = notes.map(({ start }) => ({ content: start + 4, end: start + HEAD, by: 'free' }));
  const blank = [...notes, ...(await unseenPieces(film, whole, description))].map(({ content, end }) => {
    return { content, end, by: new Uint8Array(end - content) };
  });
  const parts: BlobPart[] = [];
  let copied = 0;
  for (const { content, end, by } of [...renamed, ...blank].sort((one, other) => one.content - other.content)) {
    parts.push(film.slice(copied, content), by);
    copied = end;
  }
  return new File([...parts, film.slice(copied)], film.name, { type: film.type });
}
