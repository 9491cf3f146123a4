/*
 * Draws a car park with faces from 500 down to 32 pixels high, encodes it as a JPEG and checks
 * what the platform's face detector makes of it. The first test says that the picture is upright,
 * the second leaves the direction open. Both compare the number of faces as well as their places,
 * so a false find fails them like a missed one.
 */
import { expect, test } from 'vitest';
import { Rect } from '~/core/utils/Rect';
import { platform } from '~/platform';
import { drawFace } from '~/testing/drawFace';

interface Person {
  readonly x: number;
  readonly y: number;
  /** Of the face. */
  readonly size: number;
  /** In pixels: how far out of focus. */
  readonly blur?: number;
}

/** A car park: a wall, a road, a car with its wheels, and people. */
function draw(light: string, ...people: readonly Person[]): Promise<Blob> {
  const canvas = new OffscreenCanvas(1600, 1200);
  const context = canvas.getContext('2d')!;
  const paint = (color: string, ...[x, y, width, height]: [number, number, number, number]) => {
    context.fillStyle = color;
    context.fillRect(x, y, width, height);
  };
  paint('#9aa', 0, 0, 1600, 700);
  paint('#555', 0, 700, 1600, 500);
  paint('#a22', 500, 500, 800, 300);
  paint('#234', 620, 380, 500, 130);
  for (const x of [650, 1150]) {
    context.fillStyle = '#111';
    context.beginPath();
    context.arc(x, 800, 80, 0, 2 * Math.PI);
    context.fill();
  }
  for (const { x, y, size, blur = 0 } of people) {
    context.filter = `blur(${blur}px)`;
    drawFace(context, x, y, size);
  }
  // The last person's blur would otherwise apply to the light as well and soften it at the canvas
  // edges.
  context.filter = 'none';
  // White leaves every shade as it is; #444, which is 68 of 255, leaves about 27 % of it, on faces
  // and background alike.
  context.globalCompositeOperation = 'multiply';
  paint(light, 0, 0, 1600, 1200);
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.85 });
}

const people = [
  { x: 250, y: 600, size: 500 },
  { x: 860, y: 440, size: 90 },
  { x: 1500, y: 650, size: 50 },
  { x: 1300, y: 300, size: 32, blur: 1.5 },
];

test.each([
  ['in the sun', 'white'],
  ['at dusk', '#444'],
])('near and far faces are found %s, with their hair, and nothing else', async (_, light) => {
  const detector = platform.openFaceDetector();
  const faces = await detector.find(await draw(light, ...people), { isUpright: true });
  expect(await detector.find(await draw(light), { isUpright: true })).toEqual([]);
  detector.close();

  // The middle of the face must lie inside the box, and the height must fit: for size 32, more
  // than 24 and less than 48. A missing face gives undefined, which is not true.
  const found = people.map(({ x, y, size }) => {
    const face = faces.find(({ left, top, right, bottom }) => left < x && right > x && top < y && bottom > y);
    return face && Rect.height(face) > 0.75 * size && Rect.height(face) < 1.5 * size;
  });
  expect([found, faces.length]).toEqual([people.map(() => true), people.length]);
});

test('they are found as well on a photo that lies on its side, and so is a mechanic who lies under the car', async () => {
  const upright = await createImageBitmap(await draw('white', ...people));
  const canvas = new OffscreenCanvas(upright.height, upright.width);
  const context = canvas.getContext('2d')!;
  // A quarter turn clockwise takes (x, y) to (height - y, x): the face at (250, 600) lands at
  // (600, 250).
  context.translate(canvas.width, 0);
  context.rotate(Math.PI / 2);
  context.drawImage(upright, 0, 0);
  // The mechanic is drawn upright on the turned canvas, so this one picture holds faces in two
  // directions.
  context.resetTransform();
  drawFace(context, 250, 900, 120);
  const detector = platform.openFaceDetector();
  const faces = await detector.find(await canvas.convertToBlob({ type: 'image/jpeg' }));
  detector.close();
  const places = [...people.map(({ x, y }) => [upright.height - y, x] as const), [250, 900] as const];
  const covered = places.filter(([left, top]) =>
    faces.some((face) => face.left < left && face.right > left && face.top < top && face.bottom > top),
  );
  expect([covered, faces.length]).toEqual([places, places.length]);
});
