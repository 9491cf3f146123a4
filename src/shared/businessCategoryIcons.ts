import acUnit from 'icon:ac_unit';
import adjust from 'icon:adjust';
import air from 'icon:air';
import album from 'icon:album';
import batteryChargingFull from 'icon:battery_charging_full';
import build from 'icon:build';
import carCrash from 'icon:car_crash';
import cleaningServices from 'icon:cleaning_services';
import compress from 'icon:compress';
import electricalServices from 'icon:electrical_services';
import eventSeat from 'icon:event_seat';
import factCheck from 'icon:fact_check';
import formatPaint from 'icon:format_paint';
import garage from 'icon:garage';
import gridOn from 'icon:grid_on';
import handyman from 'icon:handyman';
import inventory2 from 'icon:inventory_2';
import key from 'icon:key';
import layers from 'icon:layers';
import localCarWash from 'icon:local_car_wash';
import localParking from 'icon:local_parking';
import localShipping from 'icon:local_shipping';
import memory from 'icon:memory';
import precisionManufacturing from 'icon:precision_manufacturing';
import propaneTank from 'icon:propane_tank';
import recycling from 'icon:recycling';
import rvHookup from 'icon:rv_hookup';
import settings from 'icon:settings';
import shield from 'icon:shield';
import speaker from 'icon:speaker';
import speed from 'icon:speed';
import starShine from 'icon:star_shine';
import support from 'icon:support';
import tireRepair from 'icon:tire_repair';
import tonality from 'icon:tonality';
import twoWheeler from 'icon:two_wheeler';
import verifiedUser from 'icon:verified_user';
import videocam from 'icon:videocam';
import waterDrop from 'icon:water_drop';
import windowPane from 'icon:window';
import type { BusinessCategoryKey } from '~/domain/enums/businessCategories';

/** Apart from the names, so that only screens that draw the trades load forty drawings. */
export const businessCategoryIcons: Readonly<Record<BusinessCategoryKey, string>> = {
  kaportaci: carCrash,
  boyaci: formatPaint,
  mekanik: build,
  oto_elektrik: electricalServices,
  motosiklet: twoWheeler,
  oto_cam: windowPane,
  egzoz: air,
  klima: acUnit,
  lastik: tireRepair,
  genel_servis: garage,
  oto_yikama: localCarWash,
  oto_kuafor: cleaningServices,
  pasta_cila: starShine,
  ppf: shield,
  seramik_kaplama: verifiedUser,
  cam_filmi: tonality,
  arac_kaplama: layers,
  sanziman: settings,
  motor_rektifiye: precisionManufacturing,
  turbo: speed,
  enjektor: waterDrop,
  radyator: gridOn,
  amortisor: compress,
  direksiyon: adjust,
  lpg: propaneTank,
  jant: album,
  oto_doseme: eventSeat,
  boyasiz_gocuk: handyman,
  agir_vasita: localShipping,
  aku: batteryChargingFull,
  ecu: memory,
  oto_anahtar: key,
  multimedya: speaker,
  kamera_takip: videocam,
  cekici: rvHookup,
  yol_yardim: support,
  ekspertiz: factCheck,
  yedek_parca: inventory2,
  cikma_parca: recycling,
  otopark: localParking,
};
