import close from 'icon:close';
import searchIcon from 'icon:search';
import { useController } from '~/core/container';
import { AppBar } from '~/ui/AppBar';
import type { TextController } from '~/ui/form/TextController';
import { IconButton } from '~/ui/IconButton';
import { PageTitle } from '~/ui/PageTitle';
import { TextField } from '~/ui/TextField';
import type { GlobalSearch } from '../GlobalSearch';
import classes from './GlobalSearchScreen.module.css';

const TEXT_STYLE = { fontSize: '1.0625rem', fontWeight: 600 };

interface SearchBarProps {
  text: TextController;
  search: GlobalSearch;
}

export function SearchBar({ text, search }: SearchBarProps) {
  const typed = useController(text);
  const clear = () => {
    text.text = '';
    void search.run('');
  };
  return (
    <AppBar
      title={
        <div className={classes.field}>
          <PageTitle className="rv-unseen">Ara</PageTitle>
          <TextField
            controller={text}
            hint="Plaka, müşteri adı/telefonu ya da iş emri no"
            icon={searchIcon}
            autoFocus
            suggestions={false}
            enterKeyHint="search"
            onChanged={(next) => search.typed(next)}
            onSubmitted={(next) => void search.run(next)}
            textStyle={typed ? TEXT_STYLE : undefined}
            dataKey="global-search-field"
          />
        </div>
      }
      actions={typed && <IconButton icon={close} tooltip="Temizle" onPressed={clear} />}
    />
  );
}
