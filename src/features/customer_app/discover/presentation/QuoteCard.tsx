/*
 * Puts a link to a new quote request on the page, but only when the server's capabilities include
 * it. The card has no state of its own and takes no province.
 */
import chevronRight from 'icon:chevron_right';
import requestQuote from 'icon:request_quote';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { guestCapabilitiesProvider } from '../../shell/guestCapabilitiesProvider';

/** Leads to a request that several workshops answer, where the server takes them. */
export function QuoteCard() {
  const router = useRouter();
  // Undefined as long as the capabilities aren't there, which counts as not offered. After a
  // failed load the card is thus missing, and no link leads to something the server may not take.
  const isOffered = useWatch(guestCapabilitiesProvider, ({ value }) => value?.has('quote_center'));
  if (!isOffered) return null;
  return (
    <Card dataKey="discover-quote-card">
      <ListTile
        icon={requestQuote}
        title={<strong>Teklif al</strong>}
        subtitle="Fotoğraf çek, ustalardan fiyat al"
        trailing={<Icon path={chevronRight} />}
        onTap={() => void router.push('/m/teklifler/yeni')}
      />
    </Card>
  );
}
