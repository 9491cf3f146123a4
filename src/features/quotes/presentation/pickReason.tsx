import { type AppContext, useLayer } from '~/core/router';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { ListTile } from '~/ui/ListTile';
import { showAppSheet } from '~/ui/showAppSheet';

interface ReasonChoice<Key extends string> {
  title: string;
  reasons: Readonly<Record<Key, string>>;
  /** Begins the keys of the lines. */
  keyPrefix: string;
}

/** Asks for the reason, which one tap gives; none when the sheet is closed without it. */
export function pickReason<Key extends string>(
  context: AppContext,
  choice: ReasonChoice<Key>,
): Promise<Key | undefined> {
  return showAppSheet(context, <Reasons {...choice} />);
}

function Reasons<Key extends string>({ title, reasons, keyPrefix }: ReasonChoice<Key>) {
  const { close } = useLayer<string>();
  return (
    <AppSheetBody title={title}>
      {Object.entries<string>(reasons).map(([key, label]) => (
        <ListTile key={key} title={label} onTap={() => close(key)} dataKey={`${keyPrefix}-${key}`} />
      ))}
    </AppSheetBody>
  );
}
