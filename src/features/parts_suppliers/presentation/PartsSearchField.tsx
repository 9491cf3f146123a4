import close from 'icon:close';
import search from 'icon:search';
import { useState } from 'react';
import { useController } from '~/core/container';
import { Button } from '~/ui/Button';
import { useTextController } from '~/ui/form/useTextController';
import { IconButton } from '~/ui/IconButton';
import { TextField } from '~/ui/TextField';
import classes from './PartsSearchField.module.css';

interface PartsSearchFieldProps {
  /** What is shown now; "" for nothing. */
  query: string;
  onSearched: (query: string) => void;
}

/** Searches when somebody says so, never while they type. */
export function PartsSearchField({ query, onSearched }: PartsSearchFieldProps) {
  const controller = useTextController();
  const typed = useController(controller);
  const [isTooShort, setTooShort] = useState(false);

  const submit = () => {
    const text = controller.text.trim();
    setTooShort(text.length === 1);
    onSearched(text.length > 1 ? text : '');
  };
  const clear = () => {
    controller.text = '';
    submit();
  };
  return (
    <div className={classes.search}>
      <TextField
        controller={controller}
        hint="Parça no ya da parça adı"
        icon={search}
        inputMode="search"
        enterKeyHint="search"
        suggestions={false}
        error={isTooShort ? 'Aramak için en az 2 karakter yazın.' : undefined}
        onSubmitted={submit}
        trailing={(typed || query) && <IconButton icon={close} tooltip="Aramayı temizle" onPressed={clear} />}
        dataKey="parts-search"
      />
      <Button icon={search} onPressed={submit} dataKey="parts-search-submit">
        Ara
      </Button>
    </div>
  );
}
