import type { TiltedBox } from './TiltedBox';

type Point = readonly [x: number, y: number];

/** From this certainty on, a pixel belongs to a line of text. */
const TEXT = 0.3;
const LEAST_CERTAINTY = 0.5;
const FEWEST_PIXELS = 12;
/** The finder marks the core of a line only. */
const GROWTH = 1.5;

/** The lines of text on a map of how certainly each pixel belongs to one. What was found is gone from the map. */
export function boxesIn(map: Float32Array, width: number): TiltedBox[] {
  const boxes: TiltedBox[] = [];
  for (let start = 0; start < map.length; start++) {
    if (map[start]! <= TEXT) continue;
    const { pixels, certainty, outline } = takeSpot(map, width, start);
    if (pixels >= FEWEST_PIXELS && certainty >= LEAST_CERTAINTY) boxes.push(grown(tightestBox(hullOf(outline))));
  }
  return boxes;
}

/** All pixels of text that hang together with this one, row by row. */
function takeSpot(map: Float32Array, width: number, start: number) {
  const outline: Point[] = [];
  let [pixels, sum] = [0, 0];
  const waiting = [start];
  for (let pixel = waiting.pop(); pixel !== undefined; pixel = waiting.pop()) {
    if (map[pixel]! <= TEXT) continue;
    const y = Math.floor(pixel / width);
    const row = y * width;
    let [left, right] = [pixel, pixel + 1];
    while (left > row && map[left - 1]! > TEXT) left--;
    while (right < row + width && map[right]! > TEXT) right++;
    for (let i = left; i < right; i++) sum += map[i]!;
    map.fill(0, left, right);
    pixels += right - left;
    outline.push([left - row, y], [right - row, y], [left - row, y + 1], [right - row, y + 1]);
    // Pixels that touch at a corner hang together, too.
    const [from, to] = [Math.max(row, left - 1), Math.min(row + width, right + 1)];
    for (const other of [-width, width]) {
      for (let next = from + other; next < to + other; next++) if (map[next]! > TEXT) waiting.push(next);
    }
  }
  return { pixels, certainty: sum / pixels, outline };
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
