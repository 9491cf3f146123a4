/*
 * Lets a member choose a main trade and up to five others, look at what the change would bring,
 * and ask for it. The outer component waits for the user, the workshop and the list of requests.
 * The inner one works out from the choice, the present trades and a pending request what may be
 * done. Requests and cancellations go through one function, which updates the list of requests,
 * and the page redraws from that list.
 */
import lock from 'icon:lock';
import { useDeferredValue, useState } from 'react';
import { useWatch } from '~/core/container';
import { useAhead } from '~/core/data/useAhead';
import { useAppContext } from '~/core/router';
import { businessRepositoryProvider } from '~/data/providers/businessRepositoryProvider';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { TradeChangePreview } from '~/domain/entities/TradeChangePreview';
import { TradeChangeRequest } from '~/domain/entities/TradeChangeRequest';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { Card } from '~/ui/Card';
import { CentredProgress } from '~/ui/CentredProgress';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { useForm } from '~/ui/form/Form';
import { useEntered } from '~/ui/form/useEntered';
import { useTextController } from '~/ui/form/useTextController';
import { ListTile } from '~/ui/ListTile';
import { Note } from '~/ui/Note';
import { Parts } from '~/ui/Parts';
import { Scaffold } from '~/ui/Scaffold';
import { useSave } from '~/ui/saving/useSave';
import { showAppSnack } from '~/ui/showAppSnack';
import { Text } from '~/ui/Text';
import { genelServisVerificationProvider } from '../genelServisVerificationProvider';
import { TradeChoice } from '../TradeChoice';
import { tradeChangeRequestsProvider } from '../tradeChangeRequestsProvider';
import { tradeErrorText } from '../tradeErrorText';
import { GenelServisVerificationCard } from './GenelServisVerificationCard';
import { PendingTradeChange } from './PendingTradeChange';
import { TradeChips } from './TradeChips';
import { TradePreviewCard } from './TradePreviewCard';
import { TradeRequestForm } from './TradeRequestForm';
import classes from './trades.module.css';

/**
 * Shared by the preview, the request and the cancellation, so that all three report failures in
 * the same words.
 */
const ASKED = { changesData: false, failed: tradeErrorText };

/** The trades that a workshop has, and its wish for others, which the platform's staff decides on. */
export function TradeChangeScreen() {
  const user = useWatch(currentUserProvider);
  const business = useWatch(currentBusinessProvider);
  // Without the list the trades can be chosen all the same: the server refuses a second request.
  const hasCome = useWatch(tradeChangeRequestsProvider, ({ hasValue, error }) => hasValue || error !== undefined);
  // Deferred, so that the many chips are drawn in a render that does not hold up more urgent ones.
  const isReady = useDeferredValue(hasCome);
  // The card that shows this stands inside `Trades`, which is mounted only later. Naming it here
  // keeps its load from waiting for that.
  useAhead([genelServisVerificationProvider]);
  if (!user || !business) {
    return (
      <Scaffold>
        <CentredProgress />
      </Scaffold>
    );
  }
  return (
    <Scaffold title="Mesleklerim" contentWidth={isReady ? 640 : undefined}>
      {isReady ? (
        <Trades current={business.categories} mayAsk={RolePermissions.canRequestTradeChange(user.access)} />
      ) : (
        <CentredProgress />
      )}
    </Scaffold>
  );
}

interface TradesProps {
  /**
   * The main trade comes first, then those beside it.
   */
  current: readonly string[];
  mayAsk: boolean;
}

function Trades({ current, mayAsk }: TradesProps) {
  const context = useAppContext();
  const { saving, save } = useSave();
  const form = useForm();
  const note = useTextController();
  // Undefined until the member chooses something. Until then the page follows the trades that the
  // workshop has, even if these change.
  const [chosen, setChosen] = useEntered<TradeChoice | undefined>('trades', undefined, form);
  const [preview, setPreview] = useState<TradeChangePreview>();
  const { value: requests } = useWatch(tradeChangeRequestsProvider);
  const pending = requests?.find(TradeChangeRequest.isPending);
  const choice = chosen ?? TradeChoice.from(current);
  const { primary, secondary } = choice;
  const business = context.container.read(businessRepositoryProvider);

  // `toggled` gives undefined when five others are chosen already; the choice then stays as it is.
  // A new choice drops the preview, which was made for the old one.
  const choose = (next: TradeChoice | undefined) => {
    if (!next) return showAppSnack(context, 'En fazla 5 yan meslek seçilebilir.', 'info');
    setChosen(next);
    setPreview(undefined);
  };
  // The chips are disabled while this runs, so the preview that arrives still belongs to the
  // choice on the screen.
  const look = (key: string) =>
    void save(() => business.previewTradeChange(key, secondary), { ...ASKED, onSaved: setPreview });
  // The common path of asking and taking back. Both answer with the request as it now stands.
  const write = (send: () => Promise<TradeChangeRequest>, done: string) => {
    const onSaved = (request: TradeChangeRequest) => {
      // The one request stands for the whole list until the reload comes. A pending one closes the
      // form and shows the banner; a canceled one is not found as pending, so the form opens
      // again.
      context.container.answer(tradeChangeRequestsProvider, [request]);
      setPreview(undefined);
    };
    // Runs after a failure as well: a request may have been decided meanwhile, or stored although
    // its reply was lost. On success it runs before `onSaved`, so the answer is set after the
    // invalidation.
    const reload = () => context.container.invalidate(tradeChangeRequestsProvider);
    void save(() => send().finally(reload), { ...ASKED, done, onSaved });
  };
  // The key is passed in because the main trade may be undefined, which the caller rules out
  // first.
  const submit = (key: string) =>
    write(
      () => business.createTradeChangeRequest(key, note.text.trim(), secondary),
      'Talebiniz alındı; yönetici onayından sonra uygulanacak.',
    );
  const cancel = async ({ id }: TradeChangeRequest) => {
    const isSure = await confirmDestructive(context, {
      title: 'Talep iptal edilsin mi?',
      message: 'Bekleyen meslek değişikliği talebiniz geri çekilir. İsterseniz sonra yeniden talep açabilirsiniz.',
      label: 'Talebi İptal Et',
    });
    // The page may have been left while the question was open.
    if (!isSure || !context.mounted) return;
    write(() => business.cancelTradeChangeRequest(id), 'Talep iptal edildi.');
  };

  // When the list could not be loaded, no request is known and the form stays open.
  const isOpen = mayAsk && !pending;
  // Without a main trade there is nothing to send. Taking "lastik" out and putting it back gives
  // the present trades again, and so no change, even if its place in the order is another.
  const isChange = primary !== undefined && !TradeChoice.matches(choice, current);
  // A tap on the main trade that is already chosen does nothing, so a main trade can be replaced
  // but not removed. Taps on the others switch them on and off.
  return (
    <Parts>
      {!mayAsk && (
        <Card dataKey="trade-role-locked">
          <ListTile
            icon={lock}
            title="Yalnızca görüntüleme"
            subtitle="Meslek değişikliği talebi açmak için «Dükkân düzeni» yetkisi gerekir. Yetki için işletme sahibinize başvurun."
          />
        </Card>
      )}
      {pending && (
        <PendingTradeChange
          request={pending}
          onCancel={mayAsk ? () => void cancel(pending) : undefined}
          busy={saving}
        />
      )}
      <GenelServisVerificationCard />
      <fieldset className={classes.choice} disabled={!isOpen || saving}>
        <Heading title="Ana Meslek">Panonuzu, varsayılan şablonları ve hızlı işlemleri ana meslek belirler.</Heading>
        <TradeChips
          mode="primary"
          chosen={[primary]}
          onTap={(key) => key !== primary && choose(TradeChoice.withPrimary(choice, key))}
        />
        <Heading title="Yan Meslekler (en fazla 5)">
          Yan meslek yalnız kendine tanımlı modülleri ekler; genel açılım yapmaz.
        </Heading>
        <TradeChips
          mode="secondary"
          chosen={secondary}
          without={primary}
          onTap={(key) => choose(TradeChoice.toggled(choice, key))}
        />
      </fieldset>
      {preview && <TradePreviewCard preview={preview} />}
      {isOpen && (
        <TradeRequestForm
          form={form}
          note={note}
          enabled={isChange && !saving}
          onPreview={() => primary && look(primary)}
          onSubmit={() => primary && submit(primary)}
        />
      )}
    </Parts>
  );
}

const Heading = ({ title, children }: { title: string; children: string }) => (
  <div className={classes.heading}>
    <Text heading size={16} weight={800}>
      {title}
    </Text>
    <Note faint>{children}</Note>
  </div>
);
