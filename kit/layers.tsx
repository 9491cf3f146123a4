/*
 * Gathers the things that appear over a page, such as notices, sheets, dialogs and full-screen
 * effects, each behind a Try with a run function. Nothing opens while the Group is built; run
 * receives a context and passes it to a helper, or takes the router out of it and calls show. The
 * small components at the end are the contents of those layers and close themselves through
 * useLayer. The offline sample differs: it has no Try and writes to the shared NetworkStatus
 * instead.
 */
import edit from 'icon:edit';
import { useController } from '~/core/container';
import { NetworkStatus } from '~/core/network/NetworkStatus';
import { useLayer } from '~/core/router';
import { confirmCommercialWaiver } from '~/shared/widgets/confirmCommercialWaiver';
import { showLocationDisclosure, showShopLocationDisclosure } from '~/shared/widgets/showLocationDisclosure';
import { showPermissionRationale } from '~/shared/widgets/showPermissionRationale';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { copyWithNotice } from '~/ui/copyWithNotice';
import { Dialog } from '~/ui/Dialog';
import { flashShutter } from '~/ui/flashShutter';
import { ListTile } from '~/ui/ListTile';
import { MoneyCalculatorSheet } from '~/ui/MoneyCalculatorSheet';
import { Sheet } from '~/ui/Sheet';
import { Switch } from '~/ui/Switch';
import { showAppSheet } from '~/ui/showAppSheet';
import { showAppSnack } from '~/ui/showAppSnack';
import { showSuccessFlash } from '~/ui/showSuccessFlash';
import { type Group, Try } from './Exhibit';

/**
 * Much longer than the other notices, so the error sample covers a message that may not fit on one
 * line.
 */
const LONG = 'Müşteriye gönderilmiş teklif değiştirilemedi; bağlantınızı denetleyip yeniden deneyin.';
/**
 * Passed whole to confirmDestructive. The sample does nothing with the answer, so confirming
 * deletes no photo.
 */
const question = {
  title: 'Fotoğraf silinsin mi?',
  message: 'Silinen fotoğraf geri getirilemez.',
  label: 'Fotoğrafı Sil',
};
/**
 * Goes to router.show directly and therefore brings its own Sheet, whereas the samples opened with
 * showAppSheet pass only the body. The starting amount is a string of plain digits, without a
 * thousands separator.
 */
const calculator = (
  <Sheet dragHandle>
    <MoneyCalculatorSheet title="İşçilik" initial="1250" />
  </Sheet>
);

/**
 * Helpers that need nothing but the context, such as flashShutter, are passed as run directly; the
 * others are wrapped in an arrow to add their arguments. In the counting sample the numbers go
 * down, from 4500 to 1250, a drop of 3250.
 */
export const layers: Group = {
  title: 'Bildirim ve pencereler',
  exhibits: [
    {
      name: 'showAppSnack',
      states: {
        success: <Try run={(context) => showAppSnack(context, 'Araç kaydedildi.', 'success')} />,
        info: <Try run={(context) => showAppSnack(context, 'Plaka kopyalandı.', 'info')} />,
        warning: <Try run={(context) => showAppSnack(context, 'Stok azalıyor.', 'warning')} />,
        error: <Try run={(context) => showAppSnack(context, LONG, 'error')} />,
        onAction: (
          <Try
            run={(context) =>
              showAppSnack(context, 'Kayıt silindi.', 'info', { actionLabel: 'Geri al', onAction: () => {} })
            }
          />
        ),
        copyWithNotice: <Try run={(context) => copyWithNotice(context, '34 ABC 123', 'Plaka')} />,
      },
    },
    {
      name: 'showAppSheet',
      states: {
        AppSheetBody: <Try run={(context) => showAppSheet(context, <SampleSheet />)} />,
        'AppSheetBody busy': <Try run={(context) => showAppSheet(context, <BusySheet />)} />,
        MoneyCalculatorSheet: <Try run={({ router }) => router.show(calculator)} />,
      },
    },
    {
      name: 'Dialog',
      states: {
        'icon, actions': <Try run={({ router }) => router.show(<SampleDialog />)} />,
        confirmDestructive: <Try run={(context) => confirmDestructive(context, question)} />,
        confirmCommercialWaiver: (
          <Try run={(context) => confirmCommercialWaiver(context, [{ label: 'Paket', value: '7 gün vitrin' }])} />
        ),
        showLocationDisclosure: <Try run={showLocationDisclosure} />,
        showShopLocationDisclosure: <Try run={showShopLocationDisclosure} />,
        showPermissionRationale: <Try run={showPermissionRationale} />,
      },
    },
    {
      name: 'showSuccessFlash, flashShutter',
      states: {
        message: <Try run={(context) => showSuccessFlash(context, 'Ödeme tamamlandı')} />,
        'countFrom, countTo': (
          <Try run={(context) => showSuccessFlash(context, 'Ödeme alındı', { countFrom: 4_500, countTo: 1_250 })} />
        ),
        flashShutter: <Try run={flashShutter} />,
      },
    },
    { name: 'OfflineBanner', states: { 'NetworkStatus.offline': <OfflineSwitch /> } },
  ],
};

/**
 * Closes with the tapped status as the result, for example close('Onarımda'). The status text is
 * also the React key, so the entries must differ from one another.
 */
function SampleSheet() {
  const { close } = useLayer();
  return (
    <AppSheetBody title="İş emri durumu">
      {['Kabul edildi', 'Onarımda', 'Teslime hazır'].map((status) => (
        <ListTile key={status} title={status} onTap={() => close(status)} />
      ))}
    </AppSheetBody>
  );
}

/**
 * The busy prop is constant and never clears by itself, so the button in the row is the way out
 * that this component provides. It calls close without a result.
 */
function BusySheet() {
  const { close } = useLayer();
  return (
    <AppSheetBody title="Fotoğraflar yükleniyor" busy>
      <ListTile title="Bitene kadar kapanmaz" trailing={<Button onPressed={() => close()}>Bitir</Button>} />
    </AppSheetBody>
  );
}

/**
 * Both actions close the layer without a value, so whoever opened the dialog gets no sign of which
 * one was pressed, and nothing is saved.
 */
function SampleDialog() {
  const { close } = useLayer();
  return (
    <Dialog
      icon={edit}
      title="Kilometreyi düzelt"
      actions={
        <>
          <Button variant="text" onPressed={() => close()}>
            Vazgeç
          </Button>
          <Button onPressed={() => close()}>Kaydet</Button>
        </>
      }
    >
      Yeni değer öncekinden düşük. Yine de kaydedilsin mi?
    </Dialog>
  );
}

/**
 * Keeps no state of its own: the value shown is the app-wide offline flag, so the switch and
 * whatever else reads that flag agree.
 */
function OfflineSwitch() {
  const offline = useController(NetworkStatus.offline);
  return (
    <Switch
      label="Sunucuya ulaşılamıyor"
      value={offline}
      onChanged={(next) => {
        // Changes the shared flag itself, not a copy for this page. It stays as set until
        // something writes it again, even after this switch is gone.
        NetworkStatus.offline.state = next;
      }}
    />
  );
}
