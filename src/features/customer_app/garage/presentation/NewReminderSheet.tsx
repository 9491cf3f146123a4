/*
 * Lets the owner pick one of the suggested kinds of reminder, fill in when it is due and save it.
 * The draft holds the choice, the input and the error; the chips and fields change it, and the
 * sheet redraws from it. Saving checks the draft first, then sends its input and closes the sheet
 * on success.
 */
import { useState } from 'react';
import { useController } from '~/core/container';
import { useAppContext, useLayer } from '~/core/router';
import type { ReminderList } from '~/domain/entities/GarageReminder';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { Chip } from '~/ui/Chip';
import { Row } from '~/ui/Row';
import { NewTermsCard } from '../../shell/presentation/NewTermsCard';
import { newGarageReminder } from '../newGarageReminder';
import { ReminderDraft } from '../ReminderDraft';
import { useGarage } from '../useGarage';
import classes from './garage.module.css';
import { ReminderFields } from './ReminderFields';

interface NewReminderSheetProps {
  vehicleId: number;
  /** As it was when the sheet was opened. */
  list: ReminderList;
}

export function NewReminderSheet({ vehicleId, list }: NewReminderSheetProps) {
  const { container } = useAppContext();
  const { close } = useLayer();
  const { acting, act } = useGarage();
  // Created once for the life of the sheet. A new draft on each render would throw away what was
  // typed.
  const [draft] = useState(() => new ReminderDraft());
  // The ids are those in the list on opening. A second try after a failure goes through the same
  // function with the same ids, even if the list has changed in between.
  const [add] = useState(() => {
    const known = list.reminders.map(({ id }) => id);
    return newGarageReminder(container, vehicleId, known);
  });
  const { suggestion, error } = useController(draft);

  const save = () => {
    // The draft's own problem is shown before anything is sent. The check for a suggestion also
    // covers the case that no chip is chosen, since inputOf needs one.
    const { problem } = draft;
    draft.fail(problem);
    if (problem || !suggestion) return;
    // A failed request reports to the same draft.fail as the check above, so both kinds of error
    // appear in one line and the sheet stays open.
    void act(() => add(draft.inputOf(suggestion)), { onSaved: () => close(), onFailed: draft.fail });
  };
  return (
    <AppSheetBody title="Hatırlatma ekle" busy={acting}>
      <div className={classes.sheet}>
        <Row>
          {list.suggestions.map((offered) => (
            <Chip
              key={offered.type}
              label={offered.label}
              selected={offered.type === suggestion?.type}
              onTap={() => draft.pick(offered)}
            />
          ))}
        </Row>
        {suggestion && <ReminderFields draft={draft} suggestion={suggestion} note={list.intervalsNote} />}
        <ErrorLine text={error} />
        <NewTermsCard />
        <Button enabled={!acting} onPressed={save} dataKey="reminder-save">
          {acting ? 'Kaydediliyor' : 'Kaydet'}
        </Button>
      </div>
    </AppSheetBody>
  );
}
