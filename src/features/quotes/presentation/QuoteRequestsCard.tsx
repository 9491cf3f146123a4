/*
 * Shows a card that leads to the list of requests, worded by how many new ones there are and
 * whether the workshop may offer. It draws nothing for a user or business without the right to
 * view quotes.
 */
import chevronRight from 'icon:chevron_right';
import requestQuote from 'icon:request_quote';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { Text } from '~/ui/Text';
import { QuoteAccess } from '../QuoteAccess';
import { NOT_RECEIVING } from '../quoteOfferStep';
import { quoteNewCountProvider } from '../quoteRequestProviders';

/** The way to customers' requests from the pages about the workshop's showcase. */
export function QuoteRequestsCard() {
  const router = useRouter();
  const user = useWatch(currentUserProvider);
  const business = useWatch(currentBusinessProvider);
  // Until the count has a value it is taken as 0, so the title stands without a number. With 3 it
  // reads "Teklif talepleri · 3 yeni".
  const { value: newCount = 0 } = useWatch(quoteNewCountProvider);
  // Must stay below the hooks above, which have to run in the same order on every render.
  if (!QuoteAccess.canView(user, business)) return null;
  const invitation =
    newCount > 0
      ? 'Müşteriler aracının fotoğrafını gönderdi; teklif verin.'
      : 'Müşterilerin fotoğraflı teklif talepleri. Teklif başına ücret yok.';
  // The notice about not receiving needs an explicit false. A missing business or an unset flag
  // gets the invitation.
  return (
    <Card dataKey="marketplace-quotes">
      <ListTile
        icon={<Icon path={requestQuote} color={SignalColor.blue} />}
        title={<Text weight={800}>{newCount > 0 ? `Teklif talepleri · ${newCount} yeni` : 'Teklif talepleri'}</Text>}
        subtitle={business?.quoteCanOffer === false ? NOT_RECEIVING : invitation}
        trailing={<Icon path={chevronRight} />}
        onTap={() => void router.push('/quote-requests')}
      />
    </Card>
  );
}
