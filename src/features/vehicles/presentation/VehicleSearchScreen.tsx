/*
 * Lets the user search vehicles by plate or words and narrow them by order status. Typed text goes
 * into `query`, whose deferred copy is what FoundVehicles receives together with the status. The
 * text field keeps its own text in a controller, so the two have to be changed together when code
 * and not the user changes them.
 */
import close from 'icon:close';
import search from 'icon:search';
import { useDeferredValue, useState } from 'react';
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import type { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import { useTextController } from '~/ui/form/useTextController';
import { IconButton } from '~/ui/IconButton';
import { Scaffold } from '~/ui/Scaffold';
import { TextField } from '~/ui/TextField';
import { plateOrWords } from '../plateOrWords';
import { FoundVehicles } from './FoundVehicles';
import { StatusFilter } from './StatusFilter';
import classes from './VehicleSearchScreen.module.css';

/** For what is typed only: the hint would not fit. */
const PLATE_STYLE = { fontSize: '1.125rem', fontWeight: 700, letterSpacing: 1.2, lineHeight: 1.2 };

/** The workshop's vehicles. `q` is a first text to search for. */
export function VehicleSearchScreen({ q = '' }: { q?: string }) {
  // The field starts with the tidied text and `query` with the raw one: for 34klm482 the field
  // reads 34 KLM 482. Later changes of `q` do not reach either state, as both take it as a first
  // value.
  const field = useTextController(plateOrWords(q));
  const [query, setQuery] = useState(q);
  // A letter stands there at once, what is found for it follows.
  const sought = useDeferredValue(query);
  const [status, setStatus] = useState<ServiceOrderStatus>();

  // When this is empty, the helper line below is left out.
  const plate = PlateFormatter.display(query);
  // Both are set here, so that neither the field nor the results keep the old text.
  const clear = () => {
    field.text = '';
    setQuery('');
  };

  // The key on the results joins status and deferred text, so a change of either mounts
  // FoundVehicles anew and drops the state it held.
  return (
    <Scaffold title="Araçlar">
      <div className={classes.page}>
        <div className={classes.search}>
          <TextField
            controller={field}
            hint="Plaka, marka veya model ara"
            helper={plate && `Normalize: ${plate}`}
            icon={search}
            trailing={query && <IconButton icon={close} tooltip="Aramayı temizle" onPressed={clear} />}
            autoCapitalize="characters"
            suggestions={false}
            enterKeyHint="search"
            textStyle={field.text ? PLATE_STYLE : undefined}
            onChanged={setQuery}
          />
        </div>
        <StatusFilter value={status} onChanged={setStatus} />
        <div key={`${status} ${sought}`} className={classes.results}>
          <FoundVehicles query={sought} status={status} />
        </div>
      </div>
    </Scaffold>
  );
}
