/*
 * Plays a member's edits against newer settings from the server and checks which side wins for a
 * value. Plain fields go in through `change`, the customer note through its own text controller,
 * and `edited` joins the two. `reload` stands for news from the server, `saved` for a finished
 * save. The later tests cover the shortest notice and the filling of the week.
 */
import { expect, test } from 'vitest';
import { withChanges } from '~/domain/changes/withChanges';
import { BookingSettings } from '~/domain/entities/BookingSettings';
import { BookingSettingsDraft } from './BookingSettingsDraft';

/**
 * Monday alone has hours, which is enough for an enabled calendar to pass `check`.
 */
const WORK = { 0: [['09:00', '18:00']] };
const stored = (json: object = {}) => BookingSettings.fromJson({ enabled: true, weekly_hours: WORK, ...json });

test('what was touched stays through reloads; the rest follows the server, also after a save', () => {
  const draft = new BookingSettingsDraft(stored({ customer_note: 'Eski' }));
  draft.change({ slotMinutes: 30 });
  draft.reload(stored({ slot_minutes: 90, horizon_days: 7, customer_note: 'Yeni' }));
  expect(draft.edited).toMatchObject({ slotMinutes: 30, horizonDays: 7, customerNote: 'Yeni' });

  draft.note.text = 'Bizden';
  // Taken before the capacity changes, so `saved` leaves that later change unsaved. At the next
  // reload the slot length goes from 30 to 60, while the capacity stays 3 against the server's 2.
  const sent = draft.edited;
  draft.change({ capacityPerSlot: 3 });
  draft.saved(sent);
  draft.reload(stored({ slot_minutes: 60, capacity_per_slot: 2, customer_note: 'Başkasından' }));
  expect(draft.edited).toMatchObject({ slotMinutes: 60, capacityPerSlot: 3, customerNote: 'Başkasından' });
});

test('what a colleague has chosen can be changed back, also beside a text that both have changed', () => {
  const draft = new BookingSettingsDraft(stored({ capacity_per_slot: 1 }));
  draft.note.text = 'Bizden';
  const newer = stored({ capacity_per_slot: 2, customer_note: 'Onlardan' });
  draft.reload(newer);
  draft.change({ capacityPerSlot: 1 });
  // Both expectations below run this same call, and their order matters: the first stops with the
  // colleague's note, the second goes through with ours.
  const save = () => withChanges(BookingSettings.fieldNames, newer, draft.known, draft.edited);
  expect(save).toThrow('Onlardan');
  expect(save()).toMatchObject({ capacityPerSlot: 1, customerNote: 'Bizden' });
});

test('who confirms by hand gets time to do so', () => {
  const draft = new BookingSettingsDraft(stored({ confirm_mode: 'auto', min_lead_minutes: 60 }));
  expect(draft.check()).toBe(true);
  draft.setConfirmMode('manual');
  expect(draft.edited.minLeadMinutes).toBe(120);
  draft.change({ minLeadMinutes: 60 });
  expect([draft.check(), draft.state.problem]).toEqual([false, 'Onay için zaman kalsın diye en az 2 saat.']);
  draft.setConfirmMode('auto');
  // Going back to 'auto' keeps the 60 minutes, and the problem goes because `change` builds a
  // state without one.
  expect([draft.edited.minLeadMinutes, draft.state.problem]).toEqual([60, undefined]);
});

test('hours of the showcase replace the week; a day that was set by hand is no longer in question', () => {
  const draft = new BookingSettingsDraft(stored());
  draft.fill({ Salı: '10:00-16:00' });
  expect(draft.edited.weeklyHours.slice(0, 2)).toEqual([[], [{ start: '10:00', end: '16:00' }]]);
  draft.setDay(5, [{ start: '12:00', end: '12:00' }]);
  // The fill settled only Tuesday (1), and setting Saturday (5) by hand takes it off the list,
  // although its hours are not valid.
  expect([...draft.state.unresolvedDays]).toEqual([0, 2, 3, 4, 6]);
  expect([draft.check(), draft.state.problem]).toEqual([false, 'Cumartesi: açılış saati kapanıştan önce olmalı.']);
});
