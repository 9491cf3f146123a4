import lock from 'icon:lock';
import { Card } from '~/ui/Card';
import { IconNote } from './IconNote';

interface SharedHistoryLockedCardProps {
  /** The server's reason. */
  message?: string;
  compact?: boolean;
}

/** Stands in the place of the shared history where `SharedHistorySettings.canRead` is false. */
export function SharedHistoryLockedCard({ message, compact = false }: SharedHistoryLockedCardProps) {
  return (
    <Card padding={compact ? 14 : 16}>
      <IconNote icon={lock}>{message || 'Demo hesapta ortak araç geçmişi kullanılamaz.'}</IconNote>
    </Card>
  );
}
