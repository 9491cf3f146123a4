/*
 * Lists the trades of the current business as chips and leads to the page where they are changed.
 * Nothing is written here: the list follows currentBusinessProvider, and the user's right decides
 * whether a button or an explanatory note stands below it.
 */
import handyman from 'icon:handyman';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { businessCategoryLabel } from '~/domain/enums/businessCategories';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { useRight } from '~/features/auth/useRight';
import { Button } from '~/ui/Button';
import { Chip } from '~/ui/Chip';
import { Note } from '~/ui/Note';
import classes from './Showcase.module.css';

/** By which trades customers find the workshop. They are changed on a page of their own. */
export function ShowcaseTradesSection() {
  const router = useRouter();
  // No business yet and a business without categories look the same: an empty list and the line
  // saying that none is chosen. The order carries meaning, since the trade at index 0 is labelled
  // as the main one.
  const trades = useWatch(currentBusinessProvider)?.categories ?? [];
  // Governs only the way to the change page; the trades themselves stay visible without this
  // right.
  const mayChange = useRight(RolePermissions.canRequestTradeChange);
  return (
    <section className={classes.section} aria-label="Meslekler" data-key="marketplace-trades">
      <h3 className={classes.heading}>Meslekler</h3>
      <Note>Müşteri sitesindeki filtreler mesleklerinize göre çalışır.</Note>
      {trades.length === 0 ? (
        <p>Meslek seçilmemiş.</p>
      ) : (
        <div className={classes.trades}>
          {trades.map((trade, i) => (
            <Chip
              key={trade}
              label={businessCategoryLabel(trade) + (i === 0 ? ' · ana meslek' : '')}
              dataKey={`marketplace-trade-${trade}`}
            />
          ))}
        </div>
      )}
      {mayChange ? (
        <Button
          variant="text"
          icon={handyman}
          onPressed={() => void router.push('/settings/trades')}
          dataKey="marketplace-trades-change"
        >
          Meslekleri değiştir
        </Button>
      ) : (
        <Note>Meslekleri Ayarlar › Mesleklerim'den «Dükkân düzeni» yetkisi olanlar değiştirir.</Note>
      )}
    </section>
  );
}
