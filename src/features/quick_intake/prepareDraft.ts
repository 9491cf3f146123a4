import type { Container } from '~/core/container';
import { MessageError } from '~/core/utils/errors';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { loadOrderTemplates } from '~/features/work_tools/loadOrderTemplates';
import type { IntakeDraft } from './IntakeDraft';
import type { IntakeForm } from './IntakeForm';
import type { IntakeMethod } from './IntakeMetrics';
import { NOT_KEPT } from './intakeFailureText';
import { quickIntakeServiceProvider } from './QuickIntakeService';

/** Something is missing, so nothing was sent. Without a message, the fields say what. */
export class Incomplete extends MessageError {
  override name = 'Incomplete';
}

/**
 * Makes of a form what is sent of it, or fails with what is missing. What there is to register is decided by answers
 * that may still be on their way.
 */
export async function prepareDraft(
  form: IntakeForm,
  container: Container,
  validate: () => boolean,
): Promise<IntakeDraft> {
  const { lookup, match } = form;
  form.showKvkkMissing(false);
  const seenOrderId = lookup.state.known?.openOrderId ?? form.draft.state?.seenOrderId;
  await Promise.all([lookup.settle(), match.settle()]);
  const { known } = lookup.state;
  // Whoever is registered already must not be registered a second time.
  const failure = lookup.state.failure ?? (!known && match.state.failure);
  if (!validate()) throw new Incomplete();
  if (failure) throw failure;
  checkKvkk(form);
  const templateId = await findTemplate(form, container);
  await checkVehicle(form, container);
  const metrics = form.meter.take({
    path: known ? 'existing' : 'new',
    appointment: form.appointmentId !== undefined,
    method: methodOf(form),
  });
  return { ...form.compose(), ...(await recipientOf(form, container)), seenOrderId, templateId, metrics };
}

function checkKvkk(form: IntakeForm): void {
  if (!form.asksKvkk || form.state.kvkk || form.customerLocked) return;
  form.showKvkkMissing(true);
  throw new Incomplete('KVKK bilgilendirme onayı olmadan müşteri kaydedilemez.');
}

/**
 * The customer is registered before the vehicle, and would be left without one that the server refuses. It is asked
 * first where that may well happen.
 */
async function checkVehicle({ lookup, match, customerLocked }: IntakeForm, container: Container): Promise<void> {
  const isNewCustomer = !lookup.state.known && !match.state.customer && !customerLocked;
  const access = container.read(currentUserProvider)?.access;
  if (!isNewCustomer || RolePermissions.canManageVehicles(access)) return;
  await container.read(vehicleRepositoryProvider).checkCreating();
}

/** None when the workshop has deleted the chosen one since. */
async function findTemplate(form: IntakeForm, container: Container): Promise<number | undefined> {
  const { templateId } = form.state;
  if (templateId === undefined || form.templateLocked) return templateId;
  const templates = await loadOrderTemplates(container).catch(() => {
    const draft = form.draft.state?.unkept ? NOT_KEPT : 'taslak saklı';
    throw new Incomplete(`İş emri şablonları okunamadı. Bağlantıyı kontrol edip yeniden gönderin; ${draft}.`);
  });
  return templates.find(({ id }) => id === templateId)?.id;
}

function methodOf({ meter, photos, texts }: IntakeForm): IntakeMethod {
  if (meter.usesGuidedIntake || photos.any) return 'kabul_modu';
  return texts.photoFill.isUsed ? 'photo_fill' : 'manual';
}

/** Who is registered already of those whom the order is for. */
async function recipientOf(form: IntakeForm, container: Container): Promise<Partial<IntakeDraft>> {
  const { known } = form.lookup.state;
  const { customer } = form.match.state;
  if (known) return { registered: await container.read(quickIntakeServiceProvider).describe(known) };
  // What was sent with the plate stays with it.
  if (!form.isPlateOpen) return {};
  if (form.customerLocked) return { registered: undefined };
  if (!customer) return { registered: undefined, customerId: undefined, linkedBy: undefined };
  const { id: customerId, fullName: name, phone } = customer;
  return { registered: undefined, customerId, linkedBy: linkIn(form), name, phone };
}

/** None once something was sent: the number may find the very customer whom that has made. */
function linkIn({ draft, match }: IntakeForm): IntakeDraft['linkedBy'] {
  if (draft.state?.sent) return undefined;
  return match.state.filledPhone ? 'choice' : 'phone';
}
