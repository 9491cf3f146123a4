import { Tensor } from 'onnxruntime-web/wasm';
import { branchedNetwork } from '~/core/reading/network';
import { readingFiles } from '~/core/reading/readingFiles';
import type { Size } from '~/core/utils/Rect';
import { evenLight, type View } from './evenLight';
import type { Find } from './Find';

/** What the network sees at once, in pixels. */
export const SIGHT: Size = { width: 320, height: 240 };

const look = branchedNetwork(readingFiles.faces.address, 'all');

/** What the network finds with at least this certainty in the part of a view that begins here, in pixels of the view. */
export async function facesSeen(view: View, least: number, left = 0, top = 0): Promise<Find[]> {
  const part = new Tensor('float32', evenLight(view, left, top, SIGHT), [1, 3, SIGHT.height, SIGHT.width]);
  const [scores, boxes] = await look(part);
  return findsIn(scores!.data, boxes!.data, least).map(({ box, certainty }) => ({
    box: { left: left + box.left, top: top + box.top, right: left + box.right, bottom: top + box.bottom },
    certainty,
  }));
}

/** `scores` says of every place how much it looks like something else, and how much like a face. */
function findsIn(scores: Float32Array, boxes: Float32Array, least: number): Find[] {
  const leastOdds = Math.exp(least);
  const finds: Find[] = [];
  for (let i = 0; i < scores.length / 2; i++) {
    const other = scores[2 * i]!;
    const face = scores[2 * i + 1]!;
    if (face <= other * leastOdds) continue;
    const [x1 = 0, y1 = 0, x2 = 0, y2 = 0] = boxes.subarray(4 * i);
    const box = { left: x1 * SIGHT.width, top: y1 * SIGHT.height, right: x2 * SIGHT.width, bottom: y2 * SIGHT.height };
    finds.push({ box, certainty: Math.log(face / other) });
  }
  return finds;
}
