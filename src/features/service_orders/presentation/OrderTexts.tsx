/*
 * Lists the written notes of an order as titled cards, leaving out those without text. The first
 * card gathers what the customer complained of and what the workshop found; the others come from
 * one table that maps a field of the order to its title and icon.
 */
import buildCircle from 'icon:build_circle';
import checklist from 'icon:checklist';
import hourglass from 'icon:hourglass_top';
import lock from 'icon:lock';
import problem from 'icon:report';
import taskAlt from 'icon:task_alt';
import visibility from 'icon:visibility';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { SectionCard } from '~/shared/widgets/SectionCard';
import classes from './OrderTexts.module.css';

/**
 * The cards appear in this order. The const assertion keeps the field names literal, which lets
 * order[field] be type-checked against ServiceOrder.
 */
const SECTIONS = [
  { field: 'plannedWork', title: 'Planlanan İşlem', icon: checklist },
  { field: 'completedWork', title: 'Yapılan İşlem', icon: taskAlt },
  { field: 'changedParts', title: 'Değişen Parçalar', icon: buildCircle },
  { field: 'partsToChange', title: 'Beklenen Parçalar', icon: hourglass },
  { field: 'internalNotes', title: 'İç Notlar (müşteriye gösterilmez)', icon: lock },
  { field: 'customerVisibleNotes', title: 'Müşteriye Görünür Notlar', icon: visibility },
] as const;

/** What was written down about the work, as far as there is anything. */
export function OrderTexts({ order }: { order: ServiceOrder }) {
  // The inspection notes join the first card but do not open it: with neither complaint nor
  // problem, they are not shown.
  const { customerComplaint, problemDescription, initialInspectionNotes } = order;
  return (
    <>
      {(customerComplaint || problemDescription) && (
        <SectionCard title="Problem / Şikayet" icon={problem}>
          <div className={classes.texts}>
            {customerComplaint && <p>Şikayet: {customerComplaint}</p>}
            {problemDescription && <p>Tespit: {problemDescription}</p>}
            {initialInspectionNotes && <p>Ön kontrol: {initialInspectionNotes}</p>}
          </div>
        </SectionCard>
      )}
      {SECTIONS.filter(({ field }) => order[field]).map(({ field, title, icon }) => (
        <SectionCard key={field} title={title} icon={icon}>
          <p className={classes.texts}>{order[field]}</p>
        </SectionCard>
      ))}
    </>
  );
}
