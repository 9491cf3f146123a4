/*
 * Shows one service book entry as a card with the workshop's name and a short line, and opens the
 * sheet with the whole entry on a tap.
 */
import chevronRight from 'icon:chevron_right';
import { useAppContext } from '~/core/router';
import type { BookEntry } from '~/domain/entities/ServiceBook';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { showAppSheet } from '~/ui/showAppSheet';
import { bookEntryLine } from '../bookTexts';
import { BookEntrySheet } from './BookEntrySheet';
import classes from './garage.module.css';

/** A workshop's job in short; a tap shows all of it. */
export function BookEntryCard({ entry }: { entry: BookEntry }) {
  // Taken while rendering, since a hook can't be called from within `onTap`.
  const context = useAppContext();
  return (
    <Card>
      <ListTile
        title={<span className={classes.name}>{entry.business.name ?? 'Servis'}</span>}
        subtitle={bookEntryLine(entry)}
        trailing={<Icon path={chevronRight} />}
        onTap={() => void showAppSheet(context, <BookEntrySheet entry={entry} />)}
      />
    </Card>
  );
}
