/*
 * Lets the workshop switch between the kinds of ready answers and shows the list of the chosen
 * kind. The kinds on offer depend on the current business, so the chosen one is checked against
 * them on each render before it selects the provider. The list itself is loaded and drawn for that
 * one kind.
 */
import { useState } from 'react';
import { useContainer, useWatch } from '~/core/container';
import { enumValues } from '~/core/utils/enums';
import { ReplyTemplateKind } from '~/domain/enums/ReplyTemplateKind';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { replyTemplatesProvider } from '~/features/providers/workTools';
import { Loaded } from '~/shared/widgets/Loaded';
import { Note } from '~/ui/Note';
import { SegmentedButton } from '~/ui/SegmentedButton';
import { ReplyTemplateList } from './ReplyTemplateList';
import { TemplateExampleBox } from './TemplateExampleBox';
import classes from './WorkTools.module.css';

/**
 * Whoever opens the tab may name the kind to start with; it counts for the first render only, as
 * the start of the state.
 */
export function ReplyTemplatesTab({ opensAt = 'reviewReply' }: { opensAt?: ReplyTemplateKind }) {
  const container = useContainer();
  // The comparison with true makes a business that isn't there yet count as one without quotes.
  const hasQuotes = useWatch(currentBusinessProvider, (business) => business?.quoteCenter === true);
  // Without quotes only the kind for quote notes is left out; the others stay in their order.
  const kinds = enumValues(ReplyTemplateKind).filter((kind) => hasQuotes || kind !== 'quoteNote');
  const [chosen, setChosen] = useState(opensAt);
  // If "quoteNote" was asked for and the business has no quotes, the first kind is shown. The
  // choice itself is kept, so it takes effect as soon as quotes are on offer.
  const kind = kinds.includes(chosen) ? chosen : kinds[0]!;
  // Loading and retrying use the same provider, so a retry asks again for the shown kind only.
  const source = replyTemplatesProvider(kind);

  // The key on Loaded mounts it anew for each kind, so nothing held by one list, such as a running
  // save, carries over to the next.
  return (
    <>
      <p>
        {hasQuotes ? 'Yorum cevabı, teklif notu ve randevu yanıtı' : 'Yorum cevabı ve randevu yanıtı'} yazarken tek
        dokunuşla ekleyin; gönderdiğiniz metni her seferinde düzenleyebilirsiniz.
      </p>
      <TemplateExampleBox
        text="Örnek: “Teşekkür” hazır cevabı → müşteri yorumunu cevaplarken dokunun, metin kutuya gelir; göndermeden önce düzenleyebilirsiniz."
        dataKey="reply-template-example"
      />
      <div className={classes.stack}>
        <SegmentedButton
          label="Hazır cevap türü"
          segments={kinds.map((value) => ({ value, label: ReplyTemplateKind[value].label }))}
          value={kind}
          onChanged={setChosen}
        />
        {kind === 'quoteNote' && (
          <Note>
            Telefon, e-posta, adres ya da bağlantı yazmayın; teklif kabul edilince müşteriyle iletişim açılır.
          </Note>
        )}
      </div>
      <Loaded key={kind} source={source} onRetry={() => container.invalidate(source)}>
        {(set) => <ReplyTemplateList kind={kind} set={set} />}
      </Loaded>
    </>
  );
}
