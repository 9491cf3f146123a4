import { Tensor } from 'onnxruntime-web/wasm';
import { branchedNetwork } from '~/core/reading/network';
import { readingFiles } from '~/core/reading/readingFiles';
import type { Size } from '~/core/utils/Rect';
import type { View } from './evenLight';
import type { Find } from './Find';

/** What the network sees at once, in pixels. */
export const SIGHT: Size = { width: 320, height: 240 };
/** It has something to say about every place; what is less certain is left out. */
export const LEAST_CERTAIN = -4;

const look = branchedNetwork(readingFiles.faces.address, 'all');

/** What the network finds in the part of a view that begins here, in pixels of the view. */
export async function facesSeen(view: View, left = 0, top = 0): Promise<Find[]> {
  const [scores, boxes] = await look(new Tensor('float32', cutOut(view, left, top), [1, 3, SIGHT.height, SIGHT.width]));
  const finds: Find[] = [];
  // Of each place, how much it looks like something else, and how much like a face.
  for (let i = 0; i < scores!.data.length / 2; i++) {
    const certainty = Math.log(scores!.data[2 * i + 1]! / scores!.data[2 * i]!);
    if (certainty <= LEAST_CERTAIN) continue;
    const [x1 = 0, y1 = 0, x2 = 0, y2 = 0] = boxes!.data.subarray(4 * i);
    const box = {
      left: left + x1 * SIGHT.width,
      top: top + y1 * SIGHT.height,
      right: left + x2 * SIGHT.width,
      bottom: top + y2 * SIGHT.height,
    };
    finds.push({ box, certainty });
  }
  return finds;
}

function cutOut({ colours, width, height }: View, left: number, top: number): Float32Array {
  const [columns, rows] = [Math.min(SIGHT.width, width - left), Math.min(SIGHT.height, height - top)];
  const part = new Float32Array(3 * SIGHT.width * SIGHT.height);
  for (let colour = 0; colour < 3; colour++) {
    for (let row = 0; row < rows; row++) {
      const from = (colour * height + top + row) * width + left;
      part.set(colours.subarray(from, from + columns), (colour * SIGHT.height + row) * SIGHT.width);
    }
  }
  return part;
}
