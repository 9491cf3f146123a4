import { HttpError, isConnectionError } from '~/core/network/HttpError';
import { FormatError } from '~/core/utils/errors';
import { type JsonObject, one } from '~/core/utils/json';
import { IntakeFrameClassification } from '~/domain/entities/IntakeFrameClassification';
import { VehicleRecognition } from '~/domain/entities/VehicleRecognition';
import { VehicleRecognitionException } from '~/domain/entities/VehicleRecognitionException';
import type { VehicleRepository } from '~/domain/repositories/VehicleRepository';
import { asks } from './acts';
import { api } from './requests';

/** Looking at a photo takes the server longer than any look-up. */
const ANALYSIS_MS = 45_000;

function photoForm(photo: Blob, name: string, vehicleKind?: string): FormData {
  const form = new FormData();
  form.append('photo', new File([photo], name, { type: 'image/jpeg' }));
  form.append('vehicle_kind', vehicleKind === 'motorcycle' ? 'motorcycle' : 'car');
  return form;
}

export function recognitionErrorFromDio(error: HttpError): VehicleRecognitionException {
  const isOffline = isConnectionError(error) || error.kind.endsWith('Timeout');
  return new VehicleRecognitionException(isOffline ? 'offline' : 'unavailable');
}

async function analyse<T>(url: string, form: FormData, read: (json: JsonObject) => T): Promise<T> {
  try {
    return read(one(await api.post(url, form, { ...asks, receiveMs: ANALYSIS_MS })));
  } catch (error) {
    if (error instanceof HttpError) throw recognitionErrorFromDio(error);
    if (error instanceof FormatError) throw new VehicleRecognitionException('unavailable');
    throw error;
  }
}

/** What the server sees on photos of a vehicle. */
export class ApiVehicleRecognitionRepository
  implements Pick<VehicleRepository, 'recognizeVehicle' | 'classifyIntakeFrame'>
{
  recognizeVehicle(photo: Blob, { vehicleKind, hints = [] }: { vehicleKind?: string; hints?: readonly string[] } = {}) {
    const form = photoForm(photo, 'vehicle.jpg', vehicleKind);
    for (const hint of hints) form.append('hints[]', hint);
    return analyse('/vehicles/recognize', form, VehicleRecognition.fromJson);
  }

  classifyIntakeFrame(frame: Blob, { vehicleKind }: { vehicleKind?: string } = {}) {
    const form = photoForm(frame, 'frame.jpg', vehicleKind);
    return analyse('/vehicles/intake-frames/classify', form, IntakeFrameClassification.fromJson);
  }
}
