import { isSame } from '~/core/data/merge';

interface Entry {
  /** By which it is known while the rest of it changes. */
  readonly name: string;
  /** All of it. */
  readonly words?: string;
}

/** "Yağ × 4, Polen filtresi eklendi, Balata çıkarıldı": what has become of a list, for a form to tell. */
export const listChanges =
  <List>(read: (list: List) => readonly Entry[]) =>
  (now: List, before?: List): string => {
    const [there, former] = [read(now), before === undefined ? [] : read(before)];
    const find = (entries: readonly Entry[], { name }: Entry) => entries.find((entry) => entry.name === name);
    const say = ({ name, words = name }: Entry, fate = '') => words + fate;
    const changed = there.filter((entry) => !isSame(entry, find(former, entry)));
    const gone = former.filter((entry) => !find(there, entry));
    return [
      ...changed.map((entry) => say(entry, find(former, entry) ? '' : ' eklendi')),
      ...gone.map((entry) => say(entry, ' çıkarıldı')),
    ].join(', ');
  };
