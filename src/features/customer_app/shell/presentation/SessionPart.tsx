/*
 * Turns the customer session into one of four views: a progress ring, the account with the card
 * for new terms above it, the invitation for guests, or a notice that the account could not be
 * read.
 */
import { useWatch } from '~/core/container';
import { CustomerAccountUnread } from '~/features/customer_app/session/CustomerAccountUnread';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { Card } from '~/ui/Card';
import { CentredProgress } from '~/ui/CentredProgress';
import { Divider } from '~/ui/Divider';
import { NewTermsCard } from './NewTermsCard';
import { SignedInCard } from './SignedInCard';
import { SignedOutCard } from './SignedOutCard';
import { SignOutTile } from './SignOutTile';

/** Who is signed in, and what is theirs. */
export function SessionPart() {
  const { account, loading, unread } = useWatch(customerSessionProvider);
  if (loading) return <CentredProgress />;
  if (account) {
    return (
      <>
        <NewTermsCard />
        <SignedInCard account={account} />
      </>
    );
  }
  // Having no account does not yet make somebody a guest. When it is merely unread, the sign-out
  // is offered in place of the sign-in buttons.
  if (!unread) return <SignedOutCard />;
  return (
    <Card>
      <CustomerAccountUnread />
      <Divider height={1} />
      <SignOutTile />
    </Card>
  );
}
