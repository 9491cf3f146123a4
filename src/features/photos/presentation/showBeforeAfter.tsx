import type { AppContext } from '~/core/router';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { PhotoDialog } from '~/shared/widgets/PhotoDialog';
import { BeforeAfterCompare } from './BeforeAfterCompare';

/** Lays two photos over each other on the whole screen, the earlier one as "before". */
export async function showBeforeAfter({ router }: AppContext, a: VehiclePhoto, b: VehiclePhoto): Promise<void> {
  const [before, after] = IstanbulTime.compare(a.takenAt, b.takenAt) > 0 ? [b, a] : [a, b];
  await router.show(
    <PhotoDialog title="Önce / Sonra" footer="Çizgiyi sağa-sola sürükleyerek karşılaştırın.">
      <BeforeAfterCompare before={before} after={after} />
    </PhotoDialog>,
  );
}
