/*
 * Lets a workshop ask to be listed under an industrial site, take the request back or leave the
 * site. The membership's status decides which of two parts is shown: a way out while it is pending
 * or verified, the request form otherwise. Both write to the repository and then put the new
 * membership into the provider, which makes the section swap one part for the other.
 */
import locationCity from 'icon:location_city';
import { useState } from 'react';
import { useContainer, useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { joined } from '~/core/utils/joined';
import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import {
  type IndustrialSiteMembership,
  siteSelectLabel,
  validateIndustrialSiteRequest,
} from '~/domain/entities/IndustrialSite';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { AppSelectField } from '~/ui/AppSelectField';
import { Button } from '~/ui/Button';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { Form, useForm } from '~/ui/form/Form';
import { useTextController } from '~/ui/form/useTextController';
import { Stack } from '~/ui/Stack';
import { useChange } from '~/ui/saving/useChange';
import { showAppSnack } from '~/ui/showAppSnack';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import { industrialSiteText } from '../industrialSiteText';
import { industrialSiteOptionsProvider, industrialSiteProvider } from '../showcaseProviders';

/** In the list of sites: mine is not among them. */
const UNLISTED = -1;

/** The section's: what it has done is told there, when the form or the button has gone. */
type Changing = ReturnType<typeof useChange>;

/** Which industrial site the workshop lies in, once the platform's staff have looked into it. */
export function IndustrialSiteSection() {
  const changing = useChange();
  const { value: membership, hasValue } = useWatch(industrialSiteProvider);
  // No membership is a valid answer and comes as undefined, so the value alone can't tell it from
  // one still loading. Without this check the form would show up before the answer is known.
  if (!hasValue) return null;
  const { status, blockLabel } = membership ?? {};
  // The form reads its starting values once, when it is mounted. Its key is the status, so a
  // change from rejected to none starts it anew and empty instead of keeping the refused request.
  return (
    <SectionCard title="Sanayi sitesi" icon={locationCity} dataKey="industrial-site-card">
      <Stack gap={12}>
        <Text dataKey="industrial-site-text">{industrialSiteText(membership)}</Text>
        {blockLabel && status !== 'removed' && <Text size={13}>Blok / kapı no: {blockLabel}</Text>}
        {status === 'pending' || status === 'verified' ? (
          <Leave {...changing} status={status} />
        ) : (
          // What was refused comes back to be put right.
          <SiteForm {...changing} key={status} refused={status === 'rejected' ? membership : undefined} />
        )}
      </Stack>
    </SectionCard>
  );
}

function Leave({ status, saving, change }: Changing & { status: 'pending' | 'verified' }) {
  const context = useAppContext();
  const { container } = context;
  const withdraw = (done: string) => {
    const write = async () => {
      await container.read(marketplaceRepositoryProvider).withdrawIndustrialSite();
      // Undefined stands for "no membership" here and brings the form back without another load.
      container.answer(industrialSiteProvider, undefined);
    };
    return change(write, { done });
  };
  // A pending request is not on show yet and is taken back at once. Leaving a verified site
  // removes the workshop from public pages, so that is confirmed first.
  if (status === 'pending') {
    const takeBack = () => withdraw('Talebiniz geri çekildi.');
    return (
      <Button variant="outlined" busy={saving} onPressed={takeBack} dataKey="industrial-site-withdraw">
        Talebi geri çek
      </Button>
    );
  }
  const leave = async () => {
    const isSure = await confirmDestructive(context, {
      title: 'Profilinizden ve sitenin sayfasından kalkar. Emin misiniz?',
      label: 'Evet, çıkar',
      dataKey: 'industrial-site-remove-confirm',
    });
    // The section may have gone while the question was open; then nothing is withdrawn.
    if (isSure && context.mounted) withdraw('Sanayi sitesi profilinizden kaldırıldı.');
  };
  return (
    <Button variant="text" busy={saving} onPressed={() => void leave()} dataKey="industrial-site-remove">
      Sanayi sitesinden çıkar
    </Button>
  );
}

function chosenBefore({ industrialSiteId, suggestedName }: Partial<IndustrialSiteMembership>): number | undefined {
  // A listed site wins over a suggested name. An id of 7 gives 7, a name alone gives -1, and with
  // neither the field starts without a choice.
  return industrialSiteId ?? (suggestedName ? UNLISTED : undefined);
}

function SiteForm({ refused = {}, saving, change }: Changing & { refused?: Partial<IndustrialSiteMembership> }) {
  const container = useContainer();
  const context = useAppContext();
  const { value: options = [] } = useWatch(industrialSiteOptionsProvider);
  const city = useWatch(currentBusinessProvider, (business) => business?.city);
  const form = useForm();
  const [site, setSite] = useState(() => chosenBefore(refused));
  const name = useTextController(refused.suggestedName);
  const block = useTextController(refused.blockLabel);

  const submit = () => {
    // The -1 is for the select field alone and is not sent. An unlisted site goes out as a trimmed
    // name without an id; a listed one leaves suggested undefined, even if a name was typed
    // before.
    const [id, suggested] = site === UNLISTED ? [undefined, name.text.trim()] : [site];
    const problem = validateIndustrialSiteRequest(block.text, id, suggested);
    // Told before the change begins, so a request with a problem is not sent.
    if (problem) return showAppSnack(context, problem, 'error');
    const write = async () => {
      const marketplace = container.read(marketplaceRepositoryProvider);
      const asked = await marketplace.requestIndustrialSite(block.text.trim(), id, suggested);
      // Once this says pending, the section replaces the form with the button to take the request
      // back. The message about success therefore has to come from the section's own change.
      container.answer(industrialSiteProvider, asked);
    };
    change(write, { done: 'Talebiniz alındı; doğrulama bekliyor.' });
  };

  // The name field is there only for an unlisted site. Its controller belongs to the form, so a
  // typed name is still there after choosing another site and coming back.
  return (
    <Form form={form} onSubmit={submit}>
      <AppSelectField
        label={siteSelectLabel(city)}
        value={site}
        items={[
          ...options.map(({ id, name: siteName, district }) => ({
            value: id,
            label: joined([siteName, district]),
          })),
          { value: UNLISTED, label: 'Listede yok' },
        ]}
        onChanged={setSite}
        dataKey="industrial-site-select"
      />
      {site === UNLISTED && (
        <TextField controller={name} label="Sanayi sitesinin adı" maxLength={120} dataKey="industrial-site-name" />
      )}
      <TextField
        controller={block}
        label="Blok / kapı no (isteğe bağlı)"
        hint="B Blok No: 12"
        maxLength={40}
        dataKey="industrial-site-block"
      />
      <Button type="submit" wide busy={saving} dataKey="industrial-site-submit">
        Doğrulamaya gönder
      </Button>
    </Form>
  );
}
