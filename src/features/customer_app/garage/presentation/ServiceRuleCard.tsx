/*
 * Shows a workshop's advice as a tile and lets the owner turn it into a reminder. The tap goes
 * through the act of the section's garage, so the rule is sent whole, together with the vehicle's
 * id.
 */
import lightbulb from 'icon:lightbulb';
import { ServiceRule } from '~/domain/entities/GarageReminder';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { ListTile } from '~/ui/ListTile';
import type { useGarage } from '../useGarage';

interface ServiceRuleCardProps {
  vehicleId: number;
  rule: ServiceRule;
  /**
   * False takes the button away and leaves the advice readable; a running action keeps the button
   * but disables it.
   */
  canAdd: boolean;
  /** The section's own: one thing at a time. */
  garage: ReturnType<typeof useGarage>;
}

/** What a workshop advises, to be taken over with one tap. */
export function ServiceRuleCard({ vehicleId, rule, canAdd, garage: { acting, act } }: ServiceRuleCardProps) {
  return (
    <Card>
      <ListTile
        icon={lightbulb}
        title={rule.label}
        subtitle={ServiceRule.adviceText(rule)}
        trailing={
          canAdd && (
            <Button
              variant="text"
              enabled={!acting}
              onPressed={() => void act((garage, token) => garage.addReminderFromRule(token, vehicleId, rule))}
            >
              Ekle
            </Button>
          )
        }
      />
    </Card>
  );
}
