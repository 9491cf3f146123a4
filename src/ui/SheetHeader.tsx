/*
 * Draws a sheet's title and its close button. The heading takes the id that `Sheet` refers to in
 * `aria-labelledby`, which names the dialog. Without `onClose` the button stays, but disabled.
 */
import close from 'icon:close';
import { use } from 'react';
import { IconButton } from '~/ui/IconButton';
import { SheetTitleId } from '~/ui/Sheet';
import classes from './SheetHeader.module.css';

interface SheetHeaderProps {
  title: string;
  /** None while the sheet may not be closed. */
  onClose?: () => void;
}

export function SheetHeader({ title, onClose }: SheetHeaderProps) {
  return (
    <div className={classes.header}>
      <h2 id={use(SheetTitleId)} className={classes.title}>
        {title}
      </h2>
      <IconButton icon={close} tooltip="Kapat" enabled={!!onClose} onPressed={onClose} dataKey="app-sheet-close" />
    </div>
  );
}
