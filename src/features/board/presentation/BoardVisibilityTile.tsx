/*
 * Offers a checkbox that decides whether customers see this order on the waiting room's screen.
 * The outer component checks the workshop's board and the member's right; the inner one holds the
 * state. A click shows at once, then gives way to the server's answer, or is undone when saving
 * fails. Changes to the order that come from elsewhere are taken over as long as nothing is being
 * saved.
 */
import { useState } from 'react';
import { useContainer, useWatch } from '~/core/container';
import { boardVisibilityRepositoryProvider } from '~/data/providers/boardVisibilityRepositoryProvider';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { UserAccess } from '~/domain/entities/UserAccess';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { Card } from '~/ui/Card';
import { CheckboxTile } from '~/ui/CheckboxTile';
import { useSave } from '~/ui/saving/useSave';

interface BoardVisibilityTileProps {
  order: ServiceOrder;
  access?: UserAccess;
}

/** Keeps a vehicle off the screen in the waiting room. Nothing at all for those who have no such screen, or no say. */
export function BoardVisibilityTile({ order, access }: BoardVisibilityTileProps) {
  const hasBoard = useWatch(currentBusinessProvider, (business) => business?.workshopBoard === true);
  return hasBoard && RolePermissions.canUpdateOrderStatus(access) ? <HiddenTile order={order} /> : null;
}

/**
 * A component of its own, so that its state exists only while the tile is shown.
 */
function HiddenTile({ order }: { order: ServiceOrder }) {
  const visibility = useContainer().read(boardVisibilityRepositoryProvider);
  const { saving, save } = useSave();
  const [hidden, setHidden] = useState(order.boardHidden);
  // The order's value at the last render, apart from what the box shows. It tells a change of the
  // order from a click.
  const [known, setKnown] = useState(order.boardHidden);
  // Setting state during render makes React render again at once, before the old value is shown.
  // Updating known ends this after one round.
  if (order.boardHidden !== known) {
    setKnown(order.boardHidden);
    // During a save the order may still carry the old value, which would flip the box back; the
    // pending answer decides instead.
    if (!saving) setHidden(order.boardHidden);
  }

  const hide = async (wanted: boolean) => {
    setHidden(wanted);
    try {
      // The answer may differ from the wish: if the server returns true for a wanted false, the
      // box is checked again.
      setHidden(await visibility.setHidden(order, wanted));
    } catch (error) {
      // The box has two states, so the opposite of the wish is what it showed before. The error is
      // thrown on for save to report.
      setHidden(!wanted);
      throw error;
    }
  };
  return (
    <Card>
      <CheckboxTile
        title="Bekleme salonu ekranında gösterme"
        subtitle="Müşteri istemezse işaretleyin; atölye ekranında görünmeye devam eder."
        value={hidden}
        onChanged={(wanted) => void save(() => hide(wanted), { failed: () => 'Kaydedilemedi. Tekrar deneyin.' })}
        enabled={!saving}
        dataKey="board-hidden"
      />
    </Card>
  );
}
