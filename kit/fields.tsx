/*
 * Collects samples of the input widgets in one exported Group, from single text fields to a small
 * form with validation. Text samples each get their own controller, made while the module loads.
 * Checkboxes, switches and radios that should respond are wrapped in Live, which supplies a value
 * and its setter, while disabled ones have a fixed value and no handler. The form sample needs
 * hooks, so it is a component of its own, and its required check is shared by a text field and a
 * select.
 */
import calculate from 'icon:calculate';
import calendarMonth from 'icon:calendar_month';
import call from 'icon:call';
import directionsCar from 'icon:directions_car';
import lock from 'icon:lock';
import visibility from 'icon:visibility';
import { TrLocationFields } from '~/shared/widgets/TrLocationFields';
import { AppSelectField } from '~/ui/AppSelectField';
import { Button } from '~/ui/Button';
import { Checkbox } from '~/ui/Checkbox';
import { CheckboxTile } from '~/ui/CheckboxTile';
import { Form, useForm } from '~/ui/form/Form';
import { numbers } from '~/ui/form/numbers';
import { TextController } from '~/ui/form/TextController';
import { useTextController } from '~/ui/form/useTextController';
import { Halves } from '~/ui/Halves';
import { IconButton } from '~/ui/IconButton';
import { PickerField } from '~/ui/PickerField';
import { RadioGroup } from '~/ui/RadioGroup';
import { RadioTile } from '~/ui/RadioTile';
import { Switch } from '~/ui/Switch';
import { SwitchTile } from '~/ui/SwitchTile';
import { TextField } from '~/ui/TextField';
import { validateWithFeedback } from '~/ui/validateWithFeedback';
import { type Group, Live } from './Exhibit';
import classes from './kit.module.css';

/**
 * Makes a new controller on each call, so no two samples share their text. The calls below run
 * while the Group literal is being built, which is once per module load; rendering a sample again
 * hands over the same controller. Without an argument the field starts with the empty string,
 * which is how the empty samples are made.
 */
const text = (initial = '') => new TextController(initial);
/**
 * Ignores whatever the widget reports. The select samples pass a literal value along with it, so
 * the value prop stays 'Dizel' or 'LPG' whichever item is chosen.
 */
const tap = () => {};

/**
 * Turns each name into an item whose value and label are the same string: 'Dizel' becomes { value:
 * 'Dizel', label: 'Dizel' }. Samples below select by that string, so renaming 'Dizel' or 'LPG'
 * here would leave them with a value that matches no item. The select in CheckedForm uses the same
 * list.
 */
const FUELS = ['Benzin', 'Dizel', 'LPG', 'Hibrit', 'Elektrik'].map((fuel) => ({ value: fuel, label: fuel }));

/**
 * The literal mentions CheckedForm before its declaration, which works because function
 * declarations are hoisted. The required check is a const further down and is not hoisted that
 * way; it is read only when CheckedForm renders, after the module has finished loading. Calling it
 * directly inside this literal would throw. In the radio sample the starting value 'cash' has to
 * equal the value of one of the tiles, since set later stores such a value too.
 */
export const fields: Group = {
  title: 'Alanlar',
  exhibits: [
    {
      name: 'TextField',
      wide: true,
      states: {
        label: <TextField controller={text()} label="Ad soyad" />,
        'label, hint': <TextField controller={text()} label="Kilometre" hint="123.456" number={numbers.whole} />,
        hint: <TextField controller={text()} hint="Plaka ara" />,
        'dolu, helper': <TextField controller={text('Ayşe Yılmaz')} label="Ad soyad" helper="Faturada görünür" />,
        icon: <TextField controller={text('0532 123 45 67')} label="Telefon" icon={call} inputMode="tel" />,
        'icon, boş': <TextField controller={text()} label="Plaka" icon={directionsCar} />,
        'obscure, trailing': (
          <TextField
            controller={text('gizli')}
            label="Şifre"
            icon={lock}
            obscure
            trailing={<IconButton icon={visibility} tooltip="Şifreyi göster" onPressed={tap} />}
          />
        ),
        'tutar, trailing': (
          <TextField
            controller={text('1.250,50')}
            label="İşçilik"
            number={numbers.amount}
            trailing={<IconButton icon={calculate} tooltip="Hesap makinesi" onPressed={tap} />}
          />
        ),
        error: <TextField controller={text('34 ABC')} label="Plaka" error="Plaka eksik görünüyor." />,
        'enabled={false}': <TextField controller={text('Kemal Aydın')} label="Ad soyad" enabled={false} />,
        large: <TextField controller={text('34 ABC 123')} label="Plaka" large />,
        'maxLines, counter': (
          <TextField
            controller={text('Sol ön amortisörden ses geliyor.\nMüşteri bekliyor.')}
            label="Not"
            minLines={2}
            maxLines={5}
            maxLength={500}
            counter
          />
        ),
        'maxLines, boş': <TextField controller={text()} label="Şikâyet" minLines={2} maxLines={5} />,
        'uzun metin': (
          <TextField
            controller={text()}
            label="Değiştirilmesi gerekenlerin açıklaması (isteğe bağlı)"
            helper="Müşterinize gönderilen onay mesajında bu açıklama olduğu gibi görünür."
          />
        ),
      },
    },
    {
      name: 'PickerField',
      wide: true,
      states: {
        value: <PickerField label="Teslim tarihi" icon={calendarMonth} value="18 Mart 2025" onPressed={tap} />,
        boş: <PickerField label="Teslim tarihi" icon={calendarMonth} onPressed={tap} />,
        'hint, error': (
          <PickerField label="Teslim tarihi" hint="Tarih seçin" error="Teslim tarihini seçin." onPressed={tap} />
        ),
      },
    },
    {
      name: 'AppSelectField',
      wide: true,
      states: {
        value: <AppSelectField label="Yakıt" value="Dizel" items={FUELS} onChanged={tap} />,
        hint: <AppSelectField label="Yakıt" hint="Yakıt seçin" value={undefined} items={FUELS} onChanged={tap} />,
        boş: <AppSelectField label="Yakıt" value={undefined} items={FUELS} onChanged={tap} helper="Zorunlu değil" />,
        'icon, boş': (
          <AppSelectField label="Yakıt" value={undefined} items={FUELS} onChanged={tap} icon={directionsCar} />
        ),
        icon: <AppSelectField label="Yakıt" icon={directionsCar} value="LPG" items={FUELS} onChanged={tap} />,
        'onChanged yok': <AppSelectField label="Yakıt" value="Dizel" items={FUELS} />,
      },
    },
    {
      name: 'TrLocationFields',
      wide: true,
      states: { city: <TrLocationFields city="Bursa" district="" onChanged={tap} /> },
    },
    {
      name: 'Halves',
      wide: true,
      states: {
        children: (
          <Halves>
            <TextField controller={text('2020')} label="Model yılı" />
            <TextField controller={text('120000')} label="Kilometre" />
          </Halves>
        ),
      },
    },
    { name: 'Form', wide: true, states: { 'validateWithFeedback()': <CheckedForm /> } },
    {
      name: 'Checkbox',
      states: {
        value: <Live initial={true}>{(on, set) => <Checkbox label="Yıkandı" value={on} onChanged={set} />}</Live>,
        'value={false}': (
          <Live initial={false}>{(on, set) => <Checkbox label="Yıkandı" value={on} onChanged={set} />}</Live>
        ),
        'enabled={false}': <Checkbox label="Yıkandı" value enabled={false} />,
      },
    },
    {
      name: 'Switch',
      states: {
        value: <Live initial={true}>{(on, set) => <Switch label="Bildirimler" value={on} onChanged={set} />}</Live>,
        'value={false}': (
          <Live initial={false}>{(on, set) => <Switch label="Bildirimler" value={on} onChanged={set} />}</Live>
        ),
        'enabled={false}': <Switch label="Bildirimler" value enabled={false} />,
      },
    },
    {
      name: 'CheckboxTile, SwitchTile',
      wide: true,
      states: {
        CheckboxTile: (
          <Live initial={true}>
            {(on, set) => <CheckboxTile title="Araç yıkandı" subtitle="Teslimden önce" value={on} onChanged={set} />}
          </Live>
        ),
        SwitchTile: (
          <Live initial={true}>
            {(on, set) => (
              <SwitchTile
                icon={call}
                title="Müşteriyi bilgilendir"
                subtitle="Araç hazır olduğunda kısa mesaj gönderilir."
                value={on}
                onChanged={set}
              />
            )}
          </Live>
        ),
        'enabled={false}': <SwitchTile title="Müşteriyi bilgilendir" value={false} enabled={false} />,
      },
    },
    {
      name: 'RadioGroup, RadioTile',
      wide: true,
      states: {
        value: (
          <Live initial="cash">
            {(payment, set) => (
              <RadioGroup label="Ödeme türü" value={payment} onChanged={set}>
                <RadioTile value="cash" title="Nakit" />
                <RadioTile value="card" title="Kart" subtitle="Tek çekim" />
                <RadioTile value="later" title="Açık hesap" enabled={false} />
              </RadioGroup>
            )}
          </Live>
        ),
      },
    },
  ],
};

/**
 * Returns undefined when the value is acceptable and the message to show when it is not. The test
 * is plain truthiness, so undefined and the empty string both fail, while '0' passes because it is
 * a non-empty string. A single space passes as well, as nothing is trimmed here. The parameter is
 * optional so that the same function fits a select with nothing chosen.
 */
const required = (text?: string) => (text ? undefined : 'Bu alan boş bırakılamaz.');

/**
 * Shows validation at work with two required fields. It has to be a component rather than an
 * inline element like its neighbours, because hooks can be called only while a component renders.
 */
function CheckedForm() {
  // This one object ties the parts together: it goes to Form, to validateWithFeedback on submit
  // and to the button that resets. Handing any of them a different form would separate the check
  // or the reset from the fields below.
  const form = useForm();
  // Comes from a hook and not from the text helper above, because calling that helper in a
  // component body would build a new controller on each render.
  const plate = useTextController();
  // The first button has type submit and carries no handler, so its effect comes through the
  // onSubmit of Form. The second leaves the type out and resets through its own onPressed.
  // Submitting does nothing beyond the validation call: no value is read or stored afterwards.
  return (
    <Form form={form} onSubmit={() => validateWithFeedback(form)} className={classes.form}>
      <TextField controller={plate} label="Plaka" validator={required} />
      <AppSelectField label="Yakıt" value={undefined} items={FUELS} onChanged={tap} validator={required} />
      <Button type="submit">Kaydet</Button>
      <Button variant="text" onPressed={() => form.reset()}>
        Geri al
      </Button>
    </Form>
  );
}
