/*
 * Lays out the bar above the scanner: the close button first, then the title, then whatever the
 * caller adds, with a style of its own for lying over the camera's picture.
 */
import close from 'icon:close';
import type { ReactNode } from 'react';
import { IconButton } from '~/ui/IconButton';
import { PageTitle } from '~/ui/PageTitle';
import classes from './ScannerTopBar.module.css';

interface ScannerTopBarProps {
  /**
   * May be left out; the PageTitle element is still rendered between the close button and the
   * children.
   */
  title?: string;
  onClose: () => void;
  /** Lies over the camera's picture. */
  overCamera?: boolean;
  /** At the end. */
  children?: ReactNode;
}

export function ScannerTopBar({ title, onClose, overCamera = false, children }: ScannerTopBarProps) {
  return (
    <header className={overCamera ? classes.overCamera : classes.bar}>
      <span className={classes.close}>
        <IconButton icon={close} size={28} tooltip="Kapat" onPressed={onClose} dataKey="plate-close" />
      </span>
      <PageTitle className={classes.title}>{title}</PageTitle>
      {children}
    </header>
  );
}
