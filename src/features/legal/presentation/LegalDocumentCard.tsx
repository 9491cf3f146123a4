/*
 * Shows a document as a card to tap, with a bold title, an optional line below it and an arrow. It
 * holds no state: what a tap opens is up to the caller.
 */
import chevronRight from 'icon:chevron_right';
import description from 'icon:description';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';

interface LegalDocumentCardProps {
  title: string;
  subtitle?: string;
  onTap: () => void;
  dataKey: string;
}

export function LegalDocumentCard({ title, subtitle, onTap, dataKey }: LegalDocumentCardProps) {
  return (
    <Card dataKey={dataKey}>
      <ListTile
        icon={description}
        title={<strong>{title}</strong>}
        subtitle={subtitle}
        trailing={<Icon path={chevronRight} />}
        onTap={onTap}
      />
    </Card>
  );
}
