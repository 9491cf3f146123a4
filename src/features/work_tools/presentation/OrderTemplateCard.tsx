/*
 * Shows one order template as a card that opens on a tap and can be deleted. Deleting runs from
 * the button through a confirmation to the repository, wrapped in the shared save helper for the
 * list of order templates. What a tap opens is left to the parent.
 */
import deleteIcon from 'icon:delete';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { workToolsRepositoryProvider } from '~/data/providers/workToolsRepositoryProvider';
import type { OrderTemplate } from '~/domain/entities/OrderTemplate';
import { orderTemplatesProvider } from '~/features/providers/workTools';
import { Card } from '~/ui/Card';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { IconButton } from '~/ui/IconButton';
import { ListTile } from '~/ui/ListTile';
import { Text } from '~/ui/Text';
import { ADD_ITEMS, templateSummary } from '../templateTexts';
import { useToolSave } from '../useToolSave';

export function OrderTemplateCard({ template, onTap }: { template: OrderTemplate; onTap: () => void }) {
  const { id, name, items } = template;
  const context = useAppContext();
  // Each card calls the hook for itself, and its saving flag switches off the delete button of
  // this card.
  const { saving, save } = useToolSave(orderTemplatesProvider);

  const remove = async () => {
    // The name is quoted in the question, so that somebody with several similar cards sees which
    // one would go.
    const isSure = await confirmDestructive(context, {
      title: `"${name}" silinsin mi?`,
      message: '',
      label: 'Sil',
    });
    // Nothing is sent unless the answer was yes. The request is passed as a function, so it starts
    // inside save and not before it.
    if (isSure) await save(() => context.container.read(workToolsRepositoryProvider).deleteOrderTemplate(id));
  };

  // A template without items still gets its card, with a warning line under the summary that asks
  // for items.
  return (
    <Card dataKey={`order-template-${id}`}>
      <ListTile
        title={<b>{name}</b>}
        subtitle={
          <>
            {templateSummary(template)}
            {items.length === 0 && (
              <Text weight={700} color={rvTokens.warningText} dataKey={`order-template-no-items-${id}`}>
                {ADD_ITEMS}
              </Text>
            )}
          </>
        }
        trailing={<IconButton icon={deleteIcon} tooltip="Sil" enabled={!saving} onPressed={() => void remove()} />}
        onTap={onTap}
      />
    </Card>
  );
}
