/*
 * Renders the price part of the profile form from a PriceDraft that the caller owns. The draft's
 * state decides whether fields or a progress bar are shown, while its text controllers hold what
 * is typed, so nothing is saved from here. Services that are compared across the region get a pair
 * of fields each, and the remaining ones share one free text box. Above them a banner appears when
 * the profile's prices call for a notice about their freshness.
 */
import { useController } from '~/core/container';
import { useNow } from '~/core/data/useNow';
import { MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';
import { type PriceBenchmarkKey, pricesFreshnessText } from '~/domain/entities/PriceBenchmarkKey';
import { Note } from '~/ui/Note';
import { ProgressBar } from '~/ui/ProgressBar';
import { TextField } from '~/ui/TextField';
import type { BenchmarkFields, PriceDraft } from '../PriceDraft';
import { PriceFreshnessBanner } from './PriceFreshnessBanner';
import classes from './Showcase.module.css';

/**
 * Takes the current time as an argument, so the result follows from the inputs alone and is worked
 * out again on each render with the value from useNow. Undefined means no banner, which is also
 * the answer for a workshop that has no profile yet.
 */
function noticeFor(profile: MarketplaceProfile | undefined, now: Temporal.Instant): string | undefined {
  if (!profile) return undefined;
  const { pricesConfirmedAt, pricesConfirmedAtPresent } = profile;
  const hasPrices = MarketplaceProfile.hasBenchmarkPrices(profile);
  return pricesFreshnessText(pricesConfirmedAt, hasPrices, now, pricesConfirmedAtPresent);
}

interface PriceFieldsProps {
  /**
   * Read for the freshness notice alone; the values in the fields come from the draft.
   */
  profile: MarketplaceProfile | undefined;
  /**
   * Changed in place by the text fields, so it must be the same instance that the surrounding form
   * saves.
   */
  draft: PriceDraft;
}

/** What the workshop's services cost. */
export function PriceFields({ profile, draft }: PriceFieldsProps) {
  // An absent key list counts as empty, which leaves out the compared fields. The kept rows have
  // no such default, as they are read just in the branch where the draft is ready; that branch
  // needs them to be a list. With 4 kept rows the note says that 4 stored lines stay as they are.
  const { isReady, keys = [], kept } = useController(draft);
  const notice = noticeFor(profile, useNow());
  return (
    <>
      {notice && <PriceFreshnessBanner notice={notice} />}
      {isReady ? (
        <>
          <BenchmarkPriceFields keys={keys} fields={draft.compared} />
          {kept.length > 0 && (
            <Note>
              Karşılaştırılabilir fiyat listesi şu an yüklenemedi; kayıtlı {kept.length} satır olduğu gibi korunur.
            </Note>
          )}
          <TextField
            controller={draft.others}
            label="Diğer hizmetler ve başlangıç fiyatları"
            hint={'Kaporta düzeltme = 1200\nBoya (tek parça) = 2500-3000'}
            helper="Her satıra hizmet = tutar (aralık için 1200-1500). Tutarlar KDV DAHİL yazılır."
            minLines={4}
            maxLines={4}
            dataKey="marketplace-prices"
          />
        </>
      ) : (
        <ProgressBar />
      )}
    </>
  );
}

interface BenchmarkPriceFieldsProps {
  /**
   * Decides which rows appear, in what order and with which labels.
   */
  keys: readonly PriceBenchmarkKey[];
  /**
   * Looked up by the key of a PriceBenchmarkKey; each entry holds the controllers for the lower
   * and the upper price.
   */
  fields: ReadonlyMap<string, BenchmarkFields>;
}

/** The prices that are compared across the region. */
function BenchmarkPriceFields({ keys, fields }: BenchmarkPriceFieldsProps) {
  // Without keys the heading and the explanation would stand above nothing, so the whole block is
  // left out.
  if (keys.length === 0) return null;
  return (
    <>
      <div>
        <h3 className={classes.heading}>Karşılaştırılabilir fiyatlar</h3>
        <Note>
          Bu hizmetlerin fiyatı, en az 5 dükkân yazdığında bölgenizin fiyat bilgisine adınız verilmeden katılır. Yazmak
          zorunlu değil.
        </Note>
      </div>
      {keys.map(({ key, label }) => {
        // The keys and the map arrive as separate props, so a key may have no entry. The empty
        // object then leaves both controllers undefined, and the condition below skips that row
        // instead of failing.
        const { from, to } = fields.get(key) ?? {};
        // One base gives three distinct names: for the key "x" the section is "benchmark-price-x"
        // and its fields end in "-from" and "-to".
        const dataKey = `benchmark-price-${key}`;
        return (
          from &&
          to && (
            <section key={key} className={classes.stack} aria-label={label} data-key={dataKey}>
              <h3 className={classes.heading}>{label}</h3>
              <div className={classes.pair}>
                <TextField controller={from} label="En az ₺" inputMode="numeric" dataKey={`${dataKey}-from`} />
                <TextField
                  controller={to}
                  label="En çok ₺ (isteğe bağlı)"
                  inputMode="numeric"
                  dataKey={`${dataKey}-to`}
                />
              </div>
            </section>
          )
        );
      })}
    </>
  );
}
