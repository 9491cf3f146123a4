/*
 * Holds a directory query that the filter bar edits, and turns it into an address when the button
 * is pressed. Until then the choices stay in this card: they change neither the page's province
 * nor its sections.
 */
import search from 'icon:search';
import { useState } from 'react';
import { useRouter } from '~/core/router';
import type { DirectoryQuery } from '~/domain/entities/DirectoryBusiness';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { listPath } from '../../directory/directoryLinks';
import { DirectoryFilterBar } from '../../directory/presentation/DirectoryFilterBar';
import classes from './FinderCard.module.css';

/** Finds workshops by place and trade. It begins in the province that the page shows. */
export function FinderCard({ city }: { city: string | undefined }) {
  const router = useRouter();
  // The province is only the starting value, and later changes of the prop are ignored.
  // DiscoverScreen therefore puts the province in this card's key, which starts the query afresh
  // and drops a trade picked before.
  const [query, setQuery] = useState<DirectoryQuery>({ il: city });
  return (
    <Card padding={16} dataKey="discover-finder">
      <h2 className={classes.title}>Meslek ve yere göre ara</h2>
      <DirectoryFilterBar query={query} onChanged={setQuery} />
      <div className={classes.go}>
        <Button wide icon={search} onPressed={() => void router.push(listPath(query))} dataKey="discover-finder-go">
          Usta bul
        </Button>
      </div>
    </Card>
  );
}
