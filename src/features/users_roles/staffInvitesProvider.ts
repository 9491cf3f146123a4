import { staffInvitesRepositoryProvider } from '~/data/providers/staffInvitesRepositoryProvider';
import { openData } from '~/features/providers/serverData';

export const staffInvitesProvider = openData('staffInvites', staffInvitesRepositoryProvider, (invites) =>
  invites.list(),
);
