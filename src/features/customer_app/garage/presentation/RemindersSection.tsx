/*
 * Lists a vehicle's reminders, followed by the advice of its workshops that has not been added
 * yet, and offers to add more while there is room. Everything shown comes from the one list of
 * remindersProvider, including the limit and whether e-mails are on. The cards share one garage
 * action, while a new reminder is entered in a sheet of its own.
 */
import alarmAdd from 'icon:alarm_add';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { ReminderList } from '~/domain/entities/GarageReminder';
import { Button } from '~/ui/Button';
import { Note } from '~/ui/Note';
import { showAppSheet } from '~/ui/showAppSheet';
import { Text } from '~/ui/Text';
import { AccountPart } from '../../session/AccountPart';
import { remindersProvider } from '../garageProviders';
import { useGarage } from '../useGarage';
import { GarageSection } from './GarageSection';
import classes from './garage.module.css';
import { NewReminderSheet } from './NewReminderSheet';
import { ReminderCard } from './ReminderCard';
import { ServiceRuleCard } from './ServiceRuleCard';

/** What is due on a vehicle, and what its workshops advise. */
export function RemindersSection({ vehicleId }: { vehicleId: number }) {
  // Reminders is a component of its own because it needs a loaded list; AccountPart hands it one,
  // and the failure text covers the case that loading fails.
  return (
    <AccountPart source={remindersProvider(vehicleId)} failure="Hatırlatmalar yüklenemedi">
      {(list) => <Reminders vehicleId={vehicleId} list={list} />}
    </AccountPart>
  );
}

function Reminders({ vehicleId, list }: { vehicleId: number; list: ReminderList }) {
  const context = useAppContext();
  // One object for all reminder and rule cards, so that they share the same acting state and one
  // action at a time runs among them. The sheet for a new reminder has its own.
  const garage = useGarage();
  const { reminders, serviceRules, maxActive, activeCount, emailEnabled } = list;
  // With a limit of 5, four active reminders leave room and five do not. The count comes with the
  // list instead of from reminders.length, as the cards can also show reminders that are done.
  // Without room the add button gives way to a sentence naming the limit, and no workshop rule can
  // be added, even a copyable one.
  const hasRoom = activeCount < maxActive;
  return (
    <GarageSection title="Bakım hatırlatmaları">
      <Note>
        {emailEnabled
          ? 'Zamanı yaklaşınca e-postayla hatırlatırız.'
          : 'Bakım e-postaları kapalı; hatırlatmalar yalnız burada görünür. Hesap ayarlarındaki e-posta tercihlerinden açabilirsin.'}
      </Note>
      {!emailEnabled && (
        <div className={classes.actions}>
          <Button variant="text" onPressed={() => void context.router.push('/m/hesap/ayarlar')}>
            Hesap ayarları
          </Button>
        </div>
      )}
      {reminders.map((reminder) => (
        <ReminderCard key={reminder.id} vehicleId={vehicleId} reminder={reminder} garage={garage} />
      ))}
      {serviceRules
        .filter(({ alreadyAdded }) => !alreadyAdded)
        .map((rule) => (
          <ServiceRuleCard
            key={`${rule.linkId} ${rule.ruleType}`}
            vehicleId={vehicleId}
            rule={rule}
            canAdd={rule.copyable && hasRoom}
            garage={garage}
          />
        ))}
      {hasRoom ? (
        <Button
          variant="outlined"
          icon={alarmAdd}
          onPressed={() => void showAppSheet(context, <NewReminderSheet vehicleId={vehicleId} list={list} />)}
          dataKey="reminder-add"
        >
          Hatırlatma ekle
        </Button>
      ) : (
        <Text color={rvTokens.textSecondary}>Bir araç için en çok {maxActive} etkin hatırlatma olabilir.</Text>
      )}
    </GarageSection>
  );
}
