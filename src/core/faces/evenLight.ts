/** In pixels. */
const BLOCK = 64;
const MEAN = 120;
const SPREAD = 52;
/** Of a wall or the sky: stretched any further, their grain would look like something. */
const LEAST_SPREAD = 12;

/** What makes the light of one place like that of all others: a shade becomes `shade * gain + offset`. */
interface Correction {
  readonly gain: number;
  readonly offset: number;
}

/**
 * Gives every part of a square picture the same brightness and contrast, so that a face in the shade shows like one in
 * the sun. Of red, green, blue and opacity of each pixel it leaves the colours, from -1 to 1.
 */
export function evenLight(pixels: Uint8ClampedArray, side: number): Float32Array {
  const across = side / BLOCK;
  const blocks = [...Array(across ** 2).keys()].map((i) =>
    correctionOf(pixels, side, i % across, Math.floor(i / across)),
  );
  // For each row and column, the blocks between whose centres it lies.
  const places = Array.from({ length: side }, (_, pixel) => {
    const place = Math.min(across - 1, Math.max(0, pixel / BLOCK - 0.5));
    const first = Math.min(across - 2, Math.floor(place));
    return { first, part: place - first };
  });

  const values = new Float32Array(3 * side ** 2);
  for (const [y, { first, part }] of places.entries()) {
    const above = blocks.slice(first * across);
    const row = above.slice(0, across).map((block, i) => between(block, above[i + across]!, part));
    for (let x = 0; x < side; x++) {
      const { first: left, part: byX } = places[x]!;
      const { gain, offset } = between(row[left]!, row[left + 1]!, byX);
      const pixel = y * side + x;
      for (let colour = 0; colour < 3; colour++) {
        const shade = pixels[4 * pixel + colour]! * gain + offset;
        values[3 * pixel + colour] = Math.min(255, Math.max(0, shade)) / 127.5 - 1;
      }
    }
  }
  return values;
}

const between = (a: Correction, b: Correction, part: number): Correction => ({
  gain: a.gain + (b.gain - a.gain) * part,
  offset: a.offset + (b.offset - a.offset) * part,
});

/** Looks at the block with half of each neighbour, and at every other pixel. */
function correctionOf(pixels: Uint8ClampedArray, side: number, column: number, row: number): Correction {
  const from = (block: number) => Math.max(0, (block - 0.5) * BLOCK);
  const to = (block: number) => Math.min(side, (block + 1.5) * BLOCK);
  let [count, sum, squares] = [0, 0, 0];
  for (let y = from(row); y < to(row); y += 2) {
    for (let x = from(column); x < to(column); x += 2) {
      const i = 4 * (y * side + x);
      const light = 0.299 * pixels[i]! + 0.587 * pixels[i + 1]! + 0.114 * pixels[i + 2]!;
      count++;
      sum += light;
      squares += light ** 2;
    }
  }
  const mean = sum / count;
  const spread = Math.sqrt(Math.max(0, squares / count - mean ** 2));
  const gain = SPREAD / Math.max(LEAST_SPREAD, spread);
  return { gain, offset: MEAN - mean * gain };
}
