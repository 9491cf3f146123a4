/*
 * Shows the member those release notes of the installed version that their access allows, until
 * they are dismissed. The news come from a watched provider and are narrowed by access on each
 * render. Dismissing works twice: local state hides this card, and the stored version keeps the
 * provider from offering the same news later.
 */
import celebration from 'icon:celebration';
import check from 'icon:check';
import { useState } from 'react';
import { useContainer, useWatch } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { tintedCard } from '~/core/theme/tintedCard';
import type { UserAccess } from '~/domain/entities/UserAccess';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Text } from '~/ui/Text';
import { WhatsNewPrefs } from '../WhatsNewPrefs';
import { whatsNewItemsFor, whatsNewProvider } from '../whatsNewProvider';
import classes from './WhatsNewCard.module.css';

/** Tells what the installed version brings; takes no room once that has been read. */
export function WhatsNewCard({ access }: { access: UserAccess }) {
  const container = useContainer();
  const { value: news } = useWatch(whatsNewProvider);
  const [hidden, setHidden] = useState(false);
  const notes = news ? whatsNewItemsFor(access, news.items) : [];
  // A member whose access leaves no note sees no card, rather than a heading over an empty list.
  if (!news || hidden || notes.length === 0) return null;
  const dismiss = () => {
    // Goes first, since the card would otherwise stay until the write and the reload are done.
    setHidden(true);
    // Invalidated only after the write: the provider compares with the stored version and could
    // otherwise load the same news again.
    void WhatsNewPrefs.markSeen(news.version).then(() => container.invalidate(whatsNewProvider));
  };
  return (
    <Card color={tintedCard(rvTokens.infoText, 0.06)} dataKey="whats-new-card">
      <div className={classes.content}>
        <div className={classes.row}>
          <Icon path={celebration} color={rvTokens.infoText} />
          <Text size={16} weight={800} heading>
            {`Bu sürümde yeni · v${news.version}`}
          </Text>
        </div>
        <ul className={classes.notes}>
          {notes.map(({ text }) => (
            <li key={text} className={classes.row}>
              <Icon path={check} size={16} color={rvTokens.successText} />
              <span>{text}</span>
            </li>
          ))}
        </ul>
        <div className={classes.action}>
          <Button variant="text" onPressed={dismiss} dataKey="whats-new-ok">
            Tamam
          </Button>
        </div>
      </div>
    </Card>
  );
}
