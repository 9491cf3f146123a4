import arrowForward from 'icon:arrow_forward';
import search from 'icon:search';
import { useTextController } from '~/ui/form/useTextController';
import { IconButton } from '~/ui/IconButton';
import { TextField } from '~/ui/TextField';
import classes from './CatalogueSearchField.module.css';

/** Searches one supplier's products when somebody says so, never while they type. */
export function CatalogueSearchField({ onSearched }: { onSearched: (text: string) => void }) {
  const controller = useTextController();
  return (
    <div className={classes.search}>
      <TextField
        controller={controller}
        hint="Bu parçacıda ara: parça no, ad, marka, araç"
        icon={search}
        inputMode="search"
        enterKeyHint="search"
        suggestions={false}
        onSubmitted={onSearched}
        trailing={<IconButton icon={arrowForward} tooltip="Ara" onPressed={() => onSearched(controller.text)} />}
        dataKey="supplier-products-search"
      />
    </div>
  );
}
