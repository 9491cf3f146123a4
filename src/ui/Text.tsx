import type { CSSProperties, ReactNode } from 'react';

interface TextProps {
  children: ReactNode;
  /** In pixels at the phone's usual text size. */
  size?: number;
  weight?: number;
  color?: string;
  align?: 'start' | 'center' | 'end';
  /** Cuts longer text with an ellipsis. */
  maxLines?: number;
  heading?: boolean;
  dataKey?: string;
}

/** A piece of text that differs from the usual in a few measures. */
export function Text({ children, size, weight, color, align, maxLines, heading, dataKey }: TextProps) {
  const Tag = heading ? 'h2' : 'p';
  const cut: CSSProperties | undefined = maxLines
    ? {
        display: '-webkit-box',
        WebkitBoxOrient: 'vertical',
        WebkitLineClamp: maxLines,
        overflow: 'hidden',
        textOverflow: 'ellipsis',
      }
    : undefined;
  const style = { fontSize: size && `${size / 16}rem`, fontWeight: weight, color, textAlign: align, ...cut };
  return (
    <Tag style={style} data-key={dataKey}>
      {children}
    </Tag>
  );
}
