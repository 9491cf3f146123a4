import type { CSSProperties, ReactNode } from 'react';

interface RowProps {
  children: ReactNode;
  /** A text such as "4px 12px" gives lines another distance than their parts. */
  gap?: CSSProperties['gap'];
  align?: 'center' | 'baseline';
  justify?: 'center' | 'end' | 'space-between';
  /** Off, everything stays in one line, and texts break in themselves. */
  wrap?: boolean;
  dataKey?: string;
}

/** Parts side by side, in as many lines as they need. */
export const Row = ({ children, gap = 8, align, justify, wrap = true, dataKey }: RowProps) => (
  <div
    style={{ display: 'flex', flexWrap: wrap ? 'wrap' : undefined, gap, alignItems: align, justifyContent: justify }}
    data-key={dataKey}
  >
    {children}
  </div>
);
