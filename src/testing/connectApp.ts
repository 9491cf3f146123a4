import { DeviceIdentity } from '~/data/api/DeviceIdentity';
import { DioClient } from '~/data/api/DioClient';
import { forgetFarewells } from '~/data/api/farewells';
import { restartOpenClients } from '~/data/api/openClients';
import { forgetDoubts } from '~/data/api/takes';
import { sendByFetch } from './sendByFetch';

/** Has the app know of no earlier request, and all of its own answered by this function. */
export function connectApp(answer: typeof fetch): DioClient {
  const transport = sendByFetch(answer);
  DeviceIdentity.forget();
  forgetDoubts();
  forgetFarewells();
  restartOpenClients({ transport });
  return DioClient.restart({ transport });
}
