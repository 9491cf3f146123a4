/*
 * Lists the workshop's order templates and opens the form for a new one, a listed one or a draft
 * taken from an order. An order's id may be waiting in templateSourceOrderProvider when the tab
 * appears; it is taken out once, turned into a draft by the repository and handed to the form.
 * Each of these ways ends in the same edit function.
 */
import add from 'icon:add';
import { useEffect } from 'react';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { useLatest } from '~/core/utils/useLatest';
import { workToolsRepositoryProvider } from '~/data/providers/workToolsRepositoryProvider';
import { OrderTemplate } from '~/domain/entities/OrderTemplate';
import { orderTemplatesProvider } from '~/features/providers/workTools';
import { Loaded } from '~/shared/widgets/Loaded';
import { Button } from '~/ui/Button';
import { showAppSheet } from '~/ui/showAppSheet';
import { showAppSnack } from '~/ui/showAppSnack';
import { templateSourceOrderProvider } from '../templateSourceOrderProvider';
import { OrderTemplateCard } from './OrderTemplateCard';
import { OrderTemplateForm } from './OrderTemplateForm';
import { TemplateExampleBox } from './TemplateExampleBox';
import classes from './WorkTools.module.css';

export function OrderTemplatesTab() {
  const context = useAppContext();
  const { container } = context;
  // The form tells new from stored by the template's id, so nothing else has to be passed along.
  const edit = (template: OrderTemplate) => void showAppSheet(context, <OrderTemplateForm template={template} />);

  // Runs when the tab appears. An order with the id 162, left there by the order's page, is read,
  // removed and then asked for as a draft.
  const draftFromOrder = useLatest(async () => {
    const source = container.read(templateSourceOrderProvider.controller);
    const orderId = source.state;
    // The usual case: the tab was opened directly and no order is waiting.
    if (!orderId) return;
    // Cleared before the request, not after it. Otherwise a tab that is mounted again while the
    // reply is under way would ask for the same draft a second time. A failed draft is therefore
    // not tried again by itself.
    source.state = undefined;
    try {
      const draft = await container.read(workToolsRepositoryProvider).draftFromOrder(orderId);
      // The reply may come after the page was left, and then no sheet may open over another page.
      if (context.mounted) edit(draft);
    } catch (error) {
      if (context.mounted) showAppSnack(context, `İş emrinden taslak alınamadı. ${errorText(error)}`, 'error');
    }
  });
  // The empty list runs it once for each mount. With void the effect returns nothing; React would
  // take a returned value for a cleanup function.
  useEffect(() => void draftFromOrder(), []);

  return (
    <Loaded source={orderTemplatesProvider} onRetry={() => container.invalidate(orderTemplatesProvider)}>
      {(templates) => (
        <>
          <p>
            Sık yaptığınız işleri şablon yapın: iş emri açarken şablonu seçince yapılacak iş, tahmini süre ve kalemler
            tek dokunuşla gelir. Fiyatlar iş kalemi fiyatlarınızdan alınır.
          </p>
          <TemplateExampleBox
            text="Örnek: “Ön balata değişimi” şablonu → yapılacak iş, tahmini 2 saat ve 3 kalem (balata, disk kontrolü, işçilik). İş emri açarken şablonu seçince hepsi tek dokunuşla gelir."
            dataKey="order-template-example"
          />
          <div className={classes.stack}>
            <Button wide icon={add} onPressed={() => edit(OrderTemplate.blank)} dataKey="order-template-new">
              Yeni şablon
            </Button>
          </div>
          {templates.length === 0 && (
            <p>Henüz şablon yok. Bir iş emrinin sayfasında "Şablon olarak kaydet"e basarak da oluşturabilirsiniz.</p>
          )}
          {templates.map((template) => (
            <OrderTemplateCard key={template.id} template={template} onTap={() => edit(template)} />
          ))}
        </>
      )}
    </Loaded>
  );
}
