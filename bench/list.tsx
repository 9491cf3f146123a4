/*
 * Shows 5,000 made-up records in a searchable list and puts three actions on `window.bench` for a
 * caller in the page to time. `open` mounts the list anew, while `scroll` and `type` work on the
 * one that is mounted, so `open` has to come first. The search text lives in the shared `query`,
 * outside React: `type` sets it there, and `List` filters by it.
 */
import search from 'icon:search';
import { useDeferredValue, useMemo } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { useController } from '~/core/container';
import 'virtual:themes.css';
import '~/core/theme/global.css';
import { enumValues } from '~/core/utils/enums';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { lowerTurkish } from '~/core/utils/turkish';
import { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { PlateWidget } from '~/shared/widgets/PlateWidget';
import { StatusChip } from '~/shared/widgets/StatusChip';
import { Card } from '~/ui/Card';
import { TextController } from '~/ui/form/TextController';
import { Scaffold } from '~/ui/Scaffold';
import { TextField } from '~/ui/TextField';
import { VirtualList } from '~/ui/VirtualList';

const statuses = enumValues(ServiceOrderStatus);
const brands = ['Fiat Egea', 'Renault Clio', 'Volkswagen Passat', 'Ford Transit', 'Toyota Corolla'];

/**
 * The pair of numbers in a plate repeats only after 8,100 records, so no two of these 5,000 are
 * alike.
 */
const records = Array.from({ length: 5_000 }, (_, i) => ({
  id: String(i),
  plate: `${String((i % 81) + 1).padStart(2, '0')} ABC ${100 + (i % 900)}`,
  title: brands[i % brands.length]!,
  status: statuses[i % statuses.length]!,
  amount: 750 + i * 3,
}));
type Entry = (typeof records)[number];

const query = new TextController();

function Row({ entry }: { entry: Entry }) {
  return (
    <Card padding={12}>
      <PlateWidget plate={entry.plate} size={15} />
      <InfoRow label="Araç" value={entry.title} />
      <InfoRow label="Kalan" value={FormatUtils.tl(entry.amount)} numeric />
      <StatusChip status={entry.status} compact />
    </Card>
  );
}

function List() {
  // Deferred, so the field can show a keystroke before the rows are filtered for it.
  const text = useDeferredValue(lowerTurkish(useController(query)));
  const found = useMemo(
    () => records.filter((entry) => lowerTurkish(`${entry.plate} ${entry.title}`).includes(text)),
    [text],
  );
  return (
    <Scaffold title="İş Emirleri" contentWidth={640}>
      <TextField controller={query} hint="Plaka veya araç ara" icon={search} />
      <VirtualList items={found} keyOf={({ id }) => id} itemHeight={150}>
        {(entry) => <Row entry={entry} />}
      </VirtualList>
    </Scaffold>
  );
}

/**
 * The timeout set within the frame callback lets the frame's own work finish before the promise
 * resolves.
 */
const frame = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
let root: Root | undefined;

const bench = {
  async open() {
    root?.unmount();
    // Without this, a search left by `type` would shorten the list that opens next.
    query.text = '';
    root = createRoot(document.getElementById('app')!);
    root.render(<List />);
    await frame();
    while (!document.querySelector('li')) await frame();
  },

  async scroll() {
    // Expects the scrolling element exactly two levels above the `ul`; other markup around the
    // list breaks this.
    const body = document.querySelector('ul')!.parentElement!.parentElement!;
    const lengths: number[] = [];
    for (let step = 0, last = performance.now(); step < 120; step++) {
      body.scrollTop += 90;
      await new Promise(requestAnimationFrame);
      const now = performance.now();
      lengths.push(now - last);
      last = now;
    }
    return lengths;
  },

  async type() {
    // Adds one letter per call: from an empty text, seven calls give "f", "fi" and so on up to
    // "fiat 34", and the eighth starts again at "f".
    query.text = 'fiat 34'.slice(0, (query.text.length % 7) + 1);
    await frame();
  },
};

declare global {
  interface Window {
    bench: typeof bench;
  }
}
window.bench = bench;
