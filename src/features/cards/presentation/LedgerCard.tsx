/*
 * Lists the credit movements in the order given, each with its reason, its dates and a signed,
 * coloured amount, or a line saying there are none.
 */
import receiptLong from 'icon:receipt_long';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import type { CardCreditEntryInfo } from '~/domain/entities/CardCreditEntryInfo';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { ListTile } from '~/ui/ListTile';

/** How the credits came and went. */
export function LedgerCard({ entries }: { entries: readonly CardCreditEntryInfo[] }) {
  // Keys by position work here because EntryTile holds no state of its own: when a new entry
  // shifts the others, each tile is simply drawn again from its props.
  return (
    <SectionCard title="Hak defteri" icon={receiptLong}>
      {entries.length === 0 && <p>Kayıt yok.</p>}
      {entries.map((entry, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids
        <EntryTile key={i} entry={entry} />
      ))}
    </SectionCard>
  );
}

function EntryTile({ entry: { delta, reasonLabel, createdAt, expiresAt } }: { entry: CardCreditEntryInfo }) {
  // Either date may be missing and then leaves a falsy entry for joined. The second one marks the
  // last day on which the credits count.
  const dates = [createdAt && FormatUtils.date(createdAt), expiresAt && `${FormatUtils.date(expiresAt)} sonuna dek`];
  // Gains need an explicit plus, while losses bring their own minus: 5 shows as a green "+5", -3
  // as a red "-3".
  const isGain = delta >= 1;
  return (
    <ListTile
      dense
      flush
      title={<b>{reasonLabel}</b>}
      subtitle={joined(dates)}
      trailing={
        <b style={{ color: accentText(isGain ? SignalColor.green : SignalColor.red) }}>
          {isGain ? `+${delta}` : delta}
        </b>
      }
    />
  );
}
