import { useState } from 'react';
import { TextController } from './TextController';

export function useTextController(initial?: string): TextController {
  const [controller] = useState(() => new TextController(initial));
  return controller;
}
