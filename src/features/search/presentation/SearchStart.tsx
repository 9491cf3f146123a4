import history from 'icon:history';
import searchIcon from 'icon:search';
import { useController } from '~/core/container';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Button } from '~/ui/Button';
import { Chip } from '~/ui/Chip';
import type { TextController } from '~/ui/form/TextController';
import { Row } from '~/ui/Row';
import type { GlobalSearch } from '../GlobalSearch';
import classes from './GlobalSearchScreen.module.css';

interface SearchStartProps {
  text: TextController;
  search: GlobalSearch;
}

/** Before anything is typed: what was looked for lately, and what can be. */
export function SearchStart({ text, search }: SearchStartProps) {
  const { recent } = useController(search);
  const repeat = (earlier: string) => {
    text.text = earlier;
    void search.run(earlier);
  };
  return (
    <>
      {recent.length > 0 && (
        <section className={classes.recent}>
          <div className={classes.recentTitle}>
            <h2>Son aramalar</h2>
            <Button variant="text" onPressed={() => void search.clearRecent()} dataKey="recent-search-clear">
              Temizle
            </Button>
          </div>
          <Row>
            {recent.map((earlier) => (
              <Chip
                key={earlier}
                icon={history}
                label={earlier}
                onTap={() => repeat(earlier)}
                dataKey={`recent-search-${earlier}`}
              />
            ))}
          </Row>
        </section>
      )}
      <EmptyState
        icon={searchIcon}
        title="Ne arıyorsunuz?"
        subtitle="Plaka (34 ABC 123), müşteri adı ya da telefonu, iş emri numarası yazın; sonuçlar türüne göre gruplanır."
      />
    </>
  );
}
