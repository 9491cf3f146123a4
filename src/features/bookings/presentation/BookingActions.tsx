/*
 * Shows a button for each action it is given and runs the one that is pressed. Which actions are
 * possible is settled by the caller; the saving itself lies with `runBookingAction`, which gets
 * this component's `save`, so `saving` covers the whole row of buttons.
 */
import { useState } from 'react';
import { useAppContext } from '~/core/router';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { BookingActionKind } from '~/domain/enums/BookingActionKind';
import { Button } from '~/ui/Button';
import { useSave } from '~/ui/saving/useSave';
import { runBookingAction } from '../runBookingAction';
import classes from './BookingAgendaRow.module.css';

interface BookingActionsProps {
  item: AppointmentRequestItem;
  /** See `bookingActionsFor`. */
  actions: readonly BookingActionKind[];
  /**
   * Start of each button's key: 'agenda-7' gives 'agenda-7-confirm'.
   */
  dataKey: string;
}

/** The answers that the workshop can give to a booking. */
export function BookingActions({ item, actions, dataKey }: BookingActionsProps) {
  const context = useAppContext();
  const { saving, save } = useSave();
  // Kept after a save has ended, which is why `busy` also asks for `saving`.
  const [chosen, setChosen] = useState<BookingActionKind>();
  const run = (kind: BookingActionKind) => {
    // Set before the action starts, so that the busy sign is on the pressed button while the
    // others are only disabled.
    setChosen(kind);
    runBookingAction(context, save, item, kind);
  };
  return (
    <div className={classes.actions}>
      {actions.map((kind) => (
        <Button
          key={kind}
          variant={kind === 'confirm' ? 'tonal' : 'outlined'}
          enabled={!saving}
          busy={saving && kind === chosen}
          onPressed={() => run(kind)}
          dataKey={`${dataKey}-${kind}`}
        >
          {BookingActionKind[kind].label}
        </Button>
      ))}
    </div>
  );
}
