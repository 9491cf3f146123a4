import type { ReactNode } from 'react';
import { Row } from './Row';

/** Chips in as many lines as they need. Those that can be tapped bring room for a finger above and below. */
export const Chips = ({ children }: { children: ReactNode }) => <Row gap="0 8px">{children}</Row>;
