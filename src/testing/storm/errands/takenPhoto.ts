import { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { photoUploadsProvider } from '~/features/photos/photoUploadsProvider';
import { ordersProvider } from '~/features/providers/orders';
import type { Errand } from '../Errand';
import type { Wanted } from '../Ledger';
import { perDay } from '../perDay';

/** What the phone has said to keep, and for whom, whoever else signs in meanwhile. */
const keptOn = perDay((): { readonly wanted: Wanted; readonly member: number }[] => []);

/** Takes photos of an order. They arrive by themselves, whatever the member does meanwhile. */
const errand: Errand = {
  path: '/orders',
  weight: 2,

  async play(page) {
    const { day } = page;
    const { id, vehicleId } = await page.choose(ordersProvider());
    const uploads = page.read(photoUploadsProvider.controller);
    for (let photos = day.dice.between(1, 4); photos > 0; photos--) {
      const caption = page.text('Foto');
      const { member } = day;
      const wanted = day.ledger.want({ table: 'photos', fields: { caption, service_order_id: id } });
      const photo: VehiclePhoto = {
        ...VehiclePhoto.fromJson({ id: caption, vehicle_id: vehicleId, service_order_id: id, caption }),
        localPath: URL.createObjectURL(new Blob([caption], { type: 'image/jpeg' })),
      };
      day.note(`takes "${caption}" of order ${id}`);
      uploads.send({ uuid: crypto.randomUUID(), photo }, page.context).then(
        () => day.ledger.told(wanted),
        () => keptOn(day).push({ wanted, member }),
      );
      await page.pause(0, 5);
    }
  },

  async finish(openPage, day) {
    const page = await openPage();
    const uploads = page.read(photoUploadsProvider.controller);
    await uploads.loaded;
    // Where the app ended before the picture was kept, there is nothing to send, nor was anything promised.
    for (const upload of uploads.state) await uploads.send(upload, page.context).catch(() => {});
    const gone = keptOn(day).find(({ wanted, member }) => member === day.member && !wanted.row);
    if (gone) day.ledger.report('lost', `"${gone.wanted.fields.caption}" was kept on the phone and is gone`);
    page.leave();
  },
};
export default errand;
