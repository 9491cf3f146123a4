import { PlateFormatter } from '~/core/plate/PlateFormatter';
import { PlateScanMode } from '~/core/plate/PlateScanMode';
import type { PlateScanResult } from '~/core/plate/PlateScanResult';
import { PlateSimilarity } from '~/core/plate/PlateSimilarity';
import { type AppContext, isOnTop } from '~/core/router';
import { plateOcrServiceProvider } from '~/data/providers/plateOcrServiceProvider';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import type { Vehicle } from '~/domain/entities/Vehicle';
import type { VehicleRepository } from '~/domain/repositories/VehicleRepository';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { platform } from '~/platform';
import type { TextController } from '~/ui/form/TextController';
import { showAppSnack } from '~/ui/showAppSnack';
import { PlateScanner } from './PlateScanner';
import type { PlateSuggestion } from './PlateSuggestion';
import { PlateScannerScreen, type ScanOutcome } from './presentation/PlateScannerScreen';

/** The one way to read a number plate with the camera. */
export const PlateScanFlow = {
  /**
   * Opens the scanner and waits for the plate; none when the user goes back, or would rather type it into `field`.
   * `vehicleKind` is "car" or "motorcycle"; without it, the plates of all vehicles that the workshop takes are read.
   */
  async open(
    context: AppContext,
    { vehicleKind, field }: { vehicleKind?: string; field?: TextController } = {},
  ): Promise<PlateScanResult | undefined> {
    const { container, router } = context;
    // While the scanner was loading, the user has gone on, or a second tap was faster.
    if (!isOnTop(context)) return undefined;
    const business = container.read(currentBusinessProvider);
    const vehicles = container.read(vehicleRepositoryProvider);
    const scanner = new PlateScanner({
      recognizer: platform.openTextRecognizer('plates'),
      ocr: container.read(plateOcrServiceProvider),
      mode: PlateScanMode.resolve(business?.vehicleKinds ?? [], vehicleKind),
      findSimilarPlates: business && ((plate) => PlateScanFlow.similarRegisteredPlates(vehicles, plate)),
      notify: (message) => showAppSnack(context, message, 'info'),
    });
    void scanner.start();
    // However the page ends: by its own buttons, by going back, or swept away with the pages below.
    const outcome = await router.pushPage<ScanOutcome>(<PlateScannerScreen scanner={scanner} />);
    const accepted = outcome === 'byHand' ? undefined : outcome;
    scanner.leave(accepted);
    // At once: a phone shows its keyboard for the tap alone.
    if (outcome === 'byHand') field?.focus();
    return accepted;
  },

  /** Plates of registered vehicles that differ from this one in a single character. Never fails. */
  async similarRegisteredPlates(vehicles: VehicleRepository, plate: string): Promise<PlateSuggestion[]> {
    const registered = new Map<string, Vehicle>();
    for (const key of PlateSimilarity.searchKeys(plate)) {
      const found = await vehicles.getVehicles(key, { perPage: 100 }).catch(() => []);
      for (const vehicle of found) {
        if (!registered.has(vehicle.plateNormalized)) registered.set(vehicle.plateNormalized, vehicle);
      }
    }
    return PlateSimilarity.closeMatches(plate, registered.keys()).map((match) => {
      const { plateDisplay, plateCountry: country } = registered.get(match)!;
      return { plate: match, display: plateDisplay || PlateFormatter.displayFor(match, country), country };
    });
  },
};
