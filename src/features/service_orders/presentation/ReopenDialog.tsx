/*
 * Asks before a closed order is taken back to work. The dialog changes nothing itself: it closes
 * its layer with true or false and leaves the rest to the caller.
 */
import { useLayer } from '~/core/router';
import { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';

/** Ends with true when the closed order is to go back to work. */
export function ReopenDialog({ from, to }: { from: ServiceOrderStatus; to: ServiceOrderStatus }) {
  const { close } = useLayer<boolean>();
  // The order of the pair matters: the first label is the status being left, the second the one to
  // come.
  const [closed, next] = [from, to].map((status) => ServiceOrderStatus[status].label);
  return (
    <Dialog
      title="İş yeniden açılsın mı?"
      actions={
        <>
          <Button variant="text" onPressed={() => close(false)} dataKey="reopen-cancel">
            Vazgeç
          </Button>
          <Button onPressed={() => close(true)} dataKey="reopen-confirm">
            Yeniden Aç
          </Button>
        </>
      }
    >
      {`Bu iş "${closed}" olarak kapandı. "${next}" durumuna alınarak yeniden açılacak.`}
    </Dialog>
  );
}
