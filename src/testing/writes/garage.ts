import { ApiCostReportRepository } from '~/data/api/ApiCostReportRepository';
import { ApiGarageRepository } from '~/data/api/ApiGarageRepository';
import { edited, type Writes } from './Writes';

const ZEYNEP = 'mst_first';

const garage = new ApiGarageRepository();
const scooter = { plate: '34 MTR 07', vehicleKind: 'motorcycle' } as const;
const share = { days: 30, includePhotos: true };

export const writes: Writes = {
  asks: {
    'CostReportRepository.printLink': () => new ApiCostReportRepository().printLink(ZEYNEP, 1),
  },
  sets: {
    'GarageRepository.setDate': () => garage.setDate(ZEYNEP, 2, 'casco', '2040-04-23'),
    'GarageRepository.odometer': () => garage.odometer(ZEYNEP, 1, 90_000, false),
    'GarageRepository.addTrackingLink': () => garage.addTrackingLink(ZEYNEP, 2, 'demo_takip_baglantisi_2'),
  },
  edits: {
    'GarageRepository.update': edited({
      read: async () => (await garage.list(ZEYNEP))[1]!,
      save: (vehicle, known) => garage.update(ZEYNEP, vehicle, known),
      entered: [{ nickname: 'Vızvız' }, { nickname: 'Motor' }, { brand: 'Vespa' }],
      told: 'Takma ad «Motor»',
    }),
  },
  removes: {
    'GarageRepository.remove': () => garage.remove(ZEYNEP, 2),
    'GarageRepository.clearDate': () => garage.clearDate(ZEYNEP, 1, 'casco'),
    'GarageRepository.deleteReminder': () => garage.deleteReminder(ZEYNEP, 1),
    'GarageRepository.revokeShare': () => garage.revokeShare(ZEYNEP, 1),
  },
  takes: {
    'GarageRepository.add': () => garage.add(ZEYNEP, { ...scooter, plate: '06 abc 12' }, [1, 2]),
    'GarageRepository.addReminder': () => garage.addReminder(ZEYNEP, 1, { type: 'oil', dueKm: 95_000 }, [1]),
    'GarageRepository.addReminderFromRule': async () => {
      const { serviceRules } = await garage.reminders(ZEYNEP, 1);
      return garage.addReminderFromRule(ZEYNEP, 1, serviceRules[0]!);
    },
    'GarageRepository.reminderDone': async () => {
      const { reminders } = await garage.reminders(ZEYNEP, 1);
      return garage.reminderDone(ZEYNEP, 1, reminders[0]!);
    },
    'GarageRepository.createShare': () => garage.createShare(ZEYNEP, 1, share, [1]),
  },
};
