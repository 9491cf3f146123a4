import lock from 'icon:lock';
import type { ReactNode } from 'react';
import { useWatch } from '~/core/container';
import { UserAccess } from '~/domain/entities/UserAccess';
import { Card } from '~/ui/Card';
import { ListTile } from '~/ui/ListTile';
import { currentUserProvider } from '../authControllerProvider';

/** The names under which the owner gives them. */
const RIGHTS = {
  'orders.status': 'Durum değiştirme',
  'prices.edit': 'Fiyat belirleme ve değiştirme',
  'vehicles.manage': 'Araç kaydı ve fotoğraf',
  'work_items.manage': 'İşlem ve parça ekleme',
};

interface PermittedProps {
  /** Without which the server refuses what is sent. */
  right: keyof typeof RIGHTS;
  children: ReactNode;
}

/** Draws a form for whoever may send it. Others read which right is missing, before they type anything. */
export function Permitted({ right, children }: PermittedProps) {
  const access = useWatch(currentUserProvider, (user) => user?.access);
  if (access && UserAccess.has(access, right)) return children;
  return (
    <Card>
      <ListTile
        icon={lock}
        title="Yetkiniz yok"
        subtitle={`Bunun için «${RIGHTS[right]}» yetkisi gerekir. Yetki için işletme sahibinize başvurun.`}
      />
    </Card>
  );
}
