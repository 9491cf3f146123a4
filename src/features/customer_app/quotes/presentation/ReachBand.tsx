/*
 * Tells the customer how many workshops in the area do the chosen work. A count of zero turns the
 * band into a warning that nothing will be sent and adds a button to the directory. It only
 * displays what it is given; the count, area and trade label come from the caller.
 */
import info from 'icon:info';
import storefront from 'icon:storefront';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import classes from './newQuote.module.css';

interface ReachBandProps {
  /** Workshops that would get the request. */
  count: number;
  area: string;
  tradeLabel: string;
}

/** Says how many would see the request before it is sent. */
export function ReachBand({ count, area, tradeLabel }: ReachBandProps) {
  const router = useRouter();
  // One flag drives icon, colour, wording and button, so they can't contradict each other. On the
  // element it becomes true or undefined, because React would write false out as
  // data-empty="false", which a selector for the bare attribute still matches.
  const isNobody = count === 0;
  return (
    <div className={classes.reach} data-empty={isNobody || undefined} data-key="quote-reach">
      <Icon path={isNobody ? info : storefront} color={isNobody ? rvTokens.warningText : rvTokens.accent} />
      <div>
        <Text weight={700} color={rvTokens.textPrimary}>
          {isNobody ? 'Çevrende bu işi yapan işletme yok' : `Bu iş için çevrende ${count} işletme var.`}
        </Text>
        <Note>{isNobody ? `${area} ${tradeLabel} bulunamadı. Talep gönderilmez.` : `${area} · ${tradeLabel}`}</Note>
        {isNobody && (
          <Button variant="text" onPressed={() => router.go('/m')} dataKey="quote-reach-directory">
            Rehberde ara
          </Button>
        )}
      </div>
    </div>
  );
}
