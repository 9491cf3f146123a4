import type { TiltedBox } from './TiltedBox';

type Point = readonly [x: number, y: number];

/** From this certainty on, a pixel belongs to a line of text. */
const TEXT = 0.3;
const LEAST_CERTAINTY = 0.5;
const FEWEST_PIXELS = 12;
/** The finder marks the core of a line only. */
const GROWTH = 1.5;

/** The lines of text on a map of how certainly each pixel belongs to one. */
export function boxesIn(map: Float32Array, width: number): TiltedBox[] {
  const seen = new Uint8Array(map.length);
  const boxes: TiltedBox[] = [];
  for (let start = 0; start < map.length; start++) {
    if (seen[start] || map[start]! <= TEXT) continue;
    const { pixels, certainty, outline } = spotAt(map, width, start, seen);
    if (pixels >= FEWEST_PIXELS && certainty >= LEAST_CERTAINTY) boxes.push(grown(tightestBox(hullOf(outline))));
  }
  return boxes;
}

function spotAt(map: Float32Array, width: number, start: number, seen: Uint8Array) {
  const rows = new Map<number, { left: number; right: number }>();
  const found = [start];
  seen[start] = 1;
  let sum = 0;
  for (const pixel of found) {
    sum += map[pixel]!;
    const x = pixel % width;
    const y = (pixel - x) / width;
    const row = rows.get(y);
    rows.set(y, { left: Math.min(x, row?.left ?? x), right: Math.max(x + 1, row?.right ?? 0) });
    for (const above of [pixel - width, pixel, pixel + width]) {
      for (let next = x > 0 ? above - 1 : above; next <= (x < width - 1 ? above + 1 : above); next++) {
        if (seen[next] !== 0 || map[next]! <= TEXT) continue;
        seen[next] = 1;
        found.push(next);
      }
    }
  }
  const outline = [...rows].flatMap(([y, { left, right }]): Point[] => [
    [left, y],
    [right, y],
    [left, y + 1],
    [right, y + 1],
  ]);
  return { pixels: found.length, certainty: sum / found.length, outline };
}

/** The corners of the tightest line around the points. */
function hullOf(points: readonly Point[]): Point[] {
  const sorted = points.toSorted(([ax, ay], [bx, by]) => ax - bx || ay - by);
  const half = (along: readonly Point[]) => {
    const hull: Point[] = [];
    for (const point of along) {
      while (hull.length > 1 && !turns(hull.at(-2)!, hull.at(-1)!, point)) hull.pop();
      hull.push(point);
    }
    return hull.slice(0, -1);
  };
  return [...half(sorted), ...half(sorted.reverse())];
}

const turns = ([ax, ay]: Point, [bx, by]: Point, [cx, cy]: Point) => (bx - ax) * (cy - ay) > (by - ay) * (cx - ax);

/** The smallest one; a side of it lies on a side of the hull. Text runs rather across than up or down. */
function tightestBox(hull: readonly Point[]): TiltedBox {
  const boxes = hull.map(([x, y], i) => {
    const [nextX, nextY] = hull[(i + 1) % hull.length]!;
    const quarter = Math.PI / 2;
    const side = Math.atan2(nextY - y, nextX - x);
    return boxAt(side - Math.round(side / quarter) * quarter, hull);
  });
  return boxes.reduce((best, box) => (box.width * box.height < best.width * best.height ? box : best));
}

function boxAt(angle: number, points: readonly Point[]): TiltedBox {
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  const along = points.map(([x, y]) => x * cos + y * sin);
  const across = points.map(([x, y]) => y * cos - x * sin);
  const [left, right] = [Math.min(...along), Math.max(...along)];
  const [top, bottom] = [Math.min(...across), Math.max(...across)];
  const [u, v] = [(left + right) / 2, (top + bottom) / 2];
  return { x: u * cos - v * sin, y: u * sin + v * cos, width: right - left, height: bottom - top, angle };
}

function grown(box: TiltedBox): TiltedBox {
  const margin = (GROWTH * box.width * box.height) / (box.width + box.height);
  return { ...box, width: box.width + margin, height: box.height + margin };
}
