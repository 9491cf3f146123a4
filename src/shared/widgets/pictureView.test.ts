import { expect, test } from 'vitest';
import { followFingers, type PictureView, WHOLE_PICTURE } from './pictureView';

const BOX = { width: 300, height: 600 };

test('what lies below two fingers stays below them while they part, and no gap opens beside the picture', () => {
  const apart = (by: number) => [
    { x: 100 - by, y: 50 },
    { x: 100 + by, y: 50 },
  ];
  const twice = followFingers(WHOLE_PICTURE, apart(20), apart(40), BOX);
  expect(twice).toEqual({ scale: 2, x: -100, y: -50 });
  const pan = (view: PictureView, x: number) => followFingers(view, [{ x: 0, y: 0 }], [{ x, y: 0 }], BOX);
  expect([pan(twice, 30).x, pan(twice, 900).x, pan(twice, -900).x]).toEqual([-70, 150, -150]);
  expect(followFingers(twice, apart(80), apart(20), BOX)).toEqual(WHOLE_PICTURE);
  expect(followFingers(twice, apart(1), apart(99), BOX).scale).toBe(5);
});
