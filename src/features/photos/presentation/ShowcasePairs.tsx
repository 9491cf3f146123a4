/*
 * Lets a member join two photos of an order into a before/after pair, undo such pairs and record
 * the customer's consent. On each render the photos are split into finished pairs and unpaired
 * ones, and the entered choice is checked against the latter. Pairing, unpairing and consent all
 * go through one save, whose saving flag marks the cards, the chooser and the consent control as
 * busy together.
 */
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { errorText } from '~/core/utils/errorText';
import { photoRepositoryProvider } from '~/data/providers/photoRepositoryProvider';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { answerOrder } from '~/features/providers/orders';
import { useEntered } from '~/ui/form/useEntered';
import { Stack } from '~/ui/Stack';
import { useSave } from '~/ui/saving/useSave';
import { Text } from '~/ui/Text';
import { choose, type PairChoice, showcasePairs, stillOffered } from '../showcasePairs';
import { PairCard } from './PairCard';
import { PairChooser } from './PairChooser';
import { PhotoConsent } from './PhotoConsent';

interface ShowcasePairsProps {
  order: ServiceOrder;
  photos: readonly VehiclePhoto[];
}

export function ShowcasePairs({ order, photos }: ShowcasePairsProps) {
  const context = useAppContext();
  const { container } = context;
  const { saving, save } = useSave();
  const access = useWatch(currentUserProvider, (user) => user?.access);
  // Holds ids, not photos, so the choice outlives a reload of the list. Taps go through
  // enterChosen, while setChosen empties it after a successful save.
  const [chosen, enterChosen, setChosen] = useEntered<PairChoice>('pair', {});

  // Decides whether pairs can be made or undone: without it the cards get no onUnpair and the
  // chooser is left out.
  const mayDeliver = RolePermissions.canDeliverVehicle(access);
  const pairs = showcasePairs(photos);
  // A photo that already carries a pairKey is not offered for a second pair.
  const unpaired = photos.filter(({ pairKey }) => !pairKey);
  // Worked out anew on each render instead of being written back. If "a" and "b" were chosen and
  // "b" has since been paired, this gives before "a" and no after, so the next tap on "c" fills
  // the after place.
  const choice = stillOffered(chosen, unpaired);
  const run = (write: () => Promise<unknown>, done: string) =>
    save(write, {
      done,
      failed: (error) => `İşlem tamamlanamadı. ${errorText(error)}`,
    });

  const pair = async ({ before, after }: PairChoice) => {
    // Half a choice writes nothing. The check also narrows both ids to strings for pairPhotos.
    if (!before || !after) return;
    // A pair may be made before the customer consents; consent decides only which message follows,
    // not whether the write happens.
    const done = order.photoConsent
      ? 'Çift vitrine eklendi.'
      : 'Çift hazır. Müşteri onayı verilene kadar vitrinde görünmez.';
    // The choice is emptied only when the save reports success, so after a failure the same two
    // photos are still chosen for another try.
    if (await run(() => container.read(photoRepositoryProvider).pairPhotos(order.id, before, after), done))
      setChosen({});
  };
  const unpair = (key: string) =>
    void run(() => container.read(photoRepositoryProvider).unpairPhotos(key), 'Çift vitrinden çıkarıldı.');
  const setConsent = (photoConsent: boolean) => {
    const write = async () => {
      const orders = container.read(serviceOrderRepositoryProvider);
      // The update carries the whole order with photoConsent replaced, next to the order as it was
      // shown. Since answerOrder waits for the reply inside the write, a failed update never
      // reaches it and is reported by save.
      answerOrder(container, await orders.updateOrder({ ...order, photoConsent }, [order]));
    };
    void run(write, photoConsent ? 'Müşteri onayı kaydedildi.' : 'Onay kaldırıldı.');
  };

  return (
    <Stack gap={12}>
      {pairs.map(({ key, before, after }) => (
        <PairCard
          key={key}
          before={before}
          after={after}
          shown={order.photoConsent}
          onUnpair={mayDeliver ? () => unpair(key) : undefined}
          busy={saving}
        />
      ))}
      {pairs.length === 0 && (
        <Text color={rvTokens.textSecondary}>
          Henüz önce/sonra çifti yok. İki kareyi eşlerseniz vitrin profilinizde yan yana görünür.
        </Text>
      )}
      {mayDeliver && unpaired.length >= 2 && (
        <PairChooser
          photos={unpaired}
          choice={choice}
          onTap={(id) => enterChosen(choose(choice, id))}
          onSubmit={() => void pair(choice)}
          busy={saving}
        />
      )}
      {mayDeliver && unpaired.length < 2 && pairs.length === 0 && (
        <Text color={rvTokens.textSecondary}>
          Çift kurmak için bu iş emrinde eşlenmemiş en az iki fotoğraf gerekir.
        </Text>
      )}
      <PhotoConsent given={order.photoConsent} onChanged={setConsent} busy={saving} />
    </Stack>
  );
}
