/*
 * Shows the part network page: the board with pull to refresh, or a notice if the workshop is
 * locked out. Both the lock and the data come from `partRequestsProvider`; the screen itself
 * watches its error, while `Loaded` hands the value to `PartBoard`.
 */
import lock from 'icon:lock';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { PartRequestsLocked } from '~/domain/entities/PartRequestsLocked';
import { Loaded } from '~/shared/widgets/Loaded';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Row } from '~/ui/Row';
import { Scaffold } from '~/ui/Scaffold';
import { partRequestsProvider } from '../partRequestProviders';
import { PartBoard } from './PartBoard';

/** Workshops that repair motorcycles ask each other for parts that they can't find. */
export function PartRequestsScreen() {
  const context = useAppContext();
  // Just a `PartRequestsLocked` replaces the board. Any other error leaves `Loaded` and the
  // refresh in place, so the member can try again.
  const error = useWatch(partRequestsProvider, (requests) => requests.error);
  return (
    <Scaffold title="Parça ağı" contentWidth={640}>
      {error instanceof PartRequestsLocked ? (
        <LockedNotice message={error.message} />
      ) : (
        <PlateRefreshIndicator onRefresh={() => context.container.refresh(partRequestsProvider)}>
          <Loaded source={partRequestsProvider}>{(requests) => <PartBoard requests={requests} />}</Loaded>
        </PlateRefreshIndicator>
      )}
    </Scaffold>
  );
}

/**
 * The words come from the error, so the reason isn't repeated here.
 */
function LockedNotice({ message }: { message: string }) {
  return (
    <Card padding={16} dataKey="part-requests-locked">
      <Row wrap={false} gap={12}>
        <Icon path={lock} color={rvTokens.textMuted} />
        <p>{message}</p>
      </Row>
    </Card>
  );
}
