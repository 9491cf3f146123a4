/*
 * Offers the industrial sites of the chosen province, with block and unit number, and stores the
 * chosen site's id in the draft.
 */
import { useController, useWatch } from '~/core/container';
import { vitrinFormMetaProvider } from '~/features/customer_app/business_application/vitrinFormMetaProvider';
import { AppSelectField } from '~/ui/AppSelectField';
import { Halves } from '~/ui/Halves';
import type { SelectItem } from '~/ui/pickOption';
import type { ApplicationDraft } from '../ApplicationDraft';
import { DraftField } from './DraftField';

/**
 * A real entry with an undefined value, so that a site once chosen can be taken back.
 */
const NO_SITE: SelectItem<number | undefined> = { value: undefined, label: 'Sanayi sitesinde değil' };

/** Where in an industrial site the workshop lies; nothing in provinces that have none. */
export function SiteFields({ draft, city }: { draft: ApplicationDraft; city: string }) {
  const { siteId, fieldErrors } = useController(draft);
  // Until the form data has loaded the list counts as empty, so the fields are simply absent and
  // appear once sites for this city are known.
  const sites = useWatch(vitrinFormMetaProvider, ({ value }) => value?.sites ?? []).filter(
    (site) => site.city === city,
  );
  // Block and unit go too, as they are asked for only along with a site list.
  if (sites.length === 0) return null;
  return (
    <>
      <AppSelectField
        label="Sanayi sitesi"
        value={siteId}
        items={[NO_SITE, ...sites.map(({ id, name }) => ({ value: id, label: name }))]}
        onChanged={(chosen) => draft.choose({ siteId: chosen }, 'industrial_site_id')}
        error={fieldErrors.industrial_site_id}
        dataKey={`app-site-${city}`}
      />
      <Halves>
        <DraftField draft={draft} name="block" label="Blok" maxLength={40} />
        <DraftField draft={draft} name="unit" label="Dükkân no" maxLength={40} />
      </Halves>
    </>
  );
}
