import type { OcrLine } from '~/core/reading/OcrLine';
import { Rect, type Size } from '~/core/utils/Rect';
import { PlateFinding } from './PlateFinding';
import { PlateGeometry } from './PlateGeometry';
import { PlateTextExtractor } from './PlateTextExtractor';

const MOST_PER_CLUSTER = 3;

/** Reads one plate from these lines. */
function readGroup(lines: readonly OcrLine[], group: readonly number[], motorcycle: boolean): PlateFinding | undefined {
  const boxOf = (indices: readonly number[]) => PlateFinder.union(indices.map((index) => lines[group[index]!]!.box));
  const reading = PlateTextExtractor.read(
    group.map((line) => lines[line]!.text),
    {
      motorcycle,
      bandBeside: (band, plate) => PlateGeometry.bandBeside(lines[group[band]!]!.box, boxOf(plate)!),
    },
  );
  if (!reading) return undefined;
  const lineIndices = reading.lineIndices.map((index) => group[index]!);
  return { reading: { ...reading, lineIndices }, box: boxOf(reading.lineIndices)!, inGuide: false };
}

/** Several plates may stand close together: what one was read from is set aside, and the rest read again. */
function readCluster(lines: readonly OcrLine[], cluster: readonly number[], motorcycle: boolean): PlateFinding[] {
  const findings: PlateFinding[] = [];
  let rest = cluster;
  while (findings.length < MOST_PER_CLUSTER) {
    const finding = readGroup(lines, rest, motorcycle);
    if (!finding) break;
    findings.push(finding);
    rest = rest.filter((line) => !finding.reading.lineIndices.includes(line));
  }
  return findings;
}

/** Left to right in a row, rows from top to bottom. */
function inReadingOrder(a: Rect, b: Rect): number {
  const sameRow = Math.abs(Rect.centerY(a) - Rect.centerY(b)) < Math.min(Rect.height(a), Rect.height(b)) / 2;
  return sameRow ? a.left - b.left : a.top - b.top;
}

/** The best finding of each plate, best first. */
function ranked(findings: readonly PlateFinding[]): PlateFinding[] {
  const plates = new Map<string, PlateFinding>();
  for (const finding of findings.toSorted(PlateFinder.compare)) {
    if (!plates.has(finding.reading.plate)) plates.set(finding.reading.plate, finding);
  }
  return [...plates.values()];
}

/** Finds the plates among all lines of text in a picture: stickers, frames and shop signs are there too. */
export const PlateFinder = {
  /** One finding per plate, best first. With a guide, what lies outside it has to be beyond doubt. */
  findAll(
    lines: readonly OcrLine[],
    motorcycle: boolean,
    { guide, image }: { guide?: Rect; image?: Size } = {},
  ): PlateFinding[] {
    const aim = guide && !Rect.isEmpty(guide) ? guide : undefined;
    const boxes = lines.map((line) => line.box);
    const findings = PlateFinder.clusters(lines).flatMap((cluster) => readCluster(lines, cluster, motorcycle));
    if (aim) {
      const aimedAt = readGroup(lines, PlateGeometry.linesTouching(boxes, aim), motorcycle);
      if (aimedAt) findings.unshift(aimedAt);
    } else if (!findings.some(PlateFinding.strict)) {
      const anywhere = readGroup(lines, [...lines.keys()], motorcycle);
      if (anywhere) findings.push(anywhere);
    }

    const judged = findings.map(({ reading, box }) => {
      const cutOff = image !== undefined && PlateGeometry.touchesEdge(box, image);
      return {
        reading: cutOff ? { ...reading, incomplete: true } : reading,
        box,
        inGuide: aim !== undefined && Rect.overlaps(box, aim),
      };
    });
    return ranked(aim ? judged.filter((finding) => finding.inGuide || PlateFinding.strict(finding)) : judged);
  },

  best(
    lines: readonly OcrLine[],
    guide: Rect | undefined,
    image: Size | undefined,
    motorcycle: boolean,
  ): PlateFinding | undefined {
    return PlateFinder.findAll(lines, motorcycle, { guide, image })[0];
  },

  /** What counts in a photo: the plates beyond doubt, or else the best guess. */
  forPhoto(findings: readonly PlateFinding[]): PlateFinding[] {
    const strict = findings.filter(PlateFinding.strict);
    return strict.length > 0 ? strict : findings.slice(0, 1);
  },

  /** Of two readings of the same picture. */
  merge: (plain: readonly PlateFinding[], enhanced: readonly PlateFinding[]): PlateFinding[] =>
    ranked([...plain, ...enhanced]),

  /** Sorts the most trustworthy first. */
  compare: (a: PlateFinding, b: PlateFinding): number =>
    Number(b.inGuide) - Number(a.inGuide) ||
    Number(PlateFinding.strict(b)) - Number(PlateFinding.strict(a)) ||
    Number(a.reading.incomplete) - Number(b.reading.incomplete) ||
    a.reading.fixedFrom.size - b.reading.fixedFrom.size ||
    Rect.area(b.box) - Rect.area(a.box) ||
    // Read once with the band beside it, and once without.
    Number(!!b.reading.country) - Number(!!a.reading.country),

  /** The lines that stand close enough together to be one plate, in reading order. */
  clusters(lines: readonly OcrLine[]): number[][] {
    const clusters: number[][] = [];
    const rest = new Set([...lines.keys()].filter((line) => lines[line]!.text.trim()));
    for (const first of rest) {
      // Grows while it is walked, until nothing near any of its lines is left.
      const cluster = new Set([first]);
      for (const line of cluster) {
        for (const other of rest) {
          if (PlateFinder.near(lines[line]!.box, lines[other]!.box)) cluster.add(other);
        }
      }
      for (const line of cluster) rest.delete(line);
      const inOrder = [...cluster].sort((a, b) => a - b);
      clusters.push(inOrder.sort((a, b) => inReadingOrder(lines[a]!.box, lines[b]!.box)));
    }
    return clusters;
  },

  /**
   * Whether two lines may belong to one plate: of similar height, and close together in a row or one above the other.
   */
  near(a: Rect, b: Rect): boolean {
    const lower = Math.min(Rect.height(a), Rect.height(b));
    const higher = Math.max(Rect.height(a), Rect.height(b));
    if (lower <= 0 || higher / lower > 2.2) return false;

    const gapX = Math.max(a.left, b.left) - Math.min(a.right, b.right);
    const gapY = Math.max(a.top, b.top) - Math.min(a.bottom, b.bottom);
    if (Math.abs(Rect.centerY(a) - Rect.centerY(b)) <= higher * 0.5) return gapX <= higher * 1.5;

    const narrower = Math.min(Rect.width(a), Rect.width(b));
    return narrower > 0 && -gapX >= narrower * 0.3 && gapY <= higher * 0.8;
  },

  /** The smallest rectangle around all of them. */
  union(rects: readonly Rect[]): Rect | undefined {
    if (rects.length === 0) return undefined;
    return {
      left: Math.min(...rects.map((rect) => rect.left)),
      top: Math.min(...rects.map((rect) => rect.top)),
      right: Math.max(...rects.map((rect) => rect.right)),
      bottom: Math.max(...rects.map((rect) => rect.bottom)),
    };
  },
};
