import { useEffect, useState } from 'react';
import { TextController } from './TextController';

/** `follows`, for a field of a stored record that nobody has typed in, has the text change with `initial`. */
export function useTextController(initial = '', { follows = false } = {}): TextController {
  const [controller] = useState(() => new TextController(initial));
  useEffect(() => {
    if (follows) controller.text = initial;
  }, [controller, initial, follows]);
  return controller;
}
