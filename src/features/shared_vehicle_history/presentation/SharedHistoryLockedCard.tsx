import lock from 'icon:lock';
import type { Business } from '~/domain/entities/Business';
import { Card } from '~/ui/Card';
import { IconNote } from './IconNote';

interface SharedHistoryLockedCardProps {
  business: Business | undefined;
  compact?: boolean;
}

/** Stands in the place of the shared history for a workshop that may not read it. */
export function SharedHistoryLockedCard({ business, compact = false }: SharedHistoryLockedCardProps) {
  return (
    <Card padding={compact ? 14 : 16}>
      <IconNote icon={lock}>
        {business?.sharedHistoryMessage ?? 'Demo hesapta ortak araç geçmişi kullanılamaz.'}
      </IconNote>
    </Card>
  );
}
