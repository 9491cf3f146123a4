/*
 * Gathers the actions on a gallery photo: sharing with the customer, exporting, deleting and
 * taking over a suggested category. Writes go through run, which starts them without waiting and
 * leaves the messages to a saver. Deletion and the suggested category wait for an answer from the
 * member before they get there.
 */
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import type { Rect } from '~/core/utils/Rect';
import { intelligenceRepositoryProvider } from '~/data/providers/intelligenceRepositoryProvider';
import { photoRepositoryProvider } from '~/data/providers/photoRepositoryProvider';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { type SaveOptions, Saver } from '~/ui/saving/Saver';
import { showAppSnack } from '~/ui/showAppSnack';
import { photoExporterProvider } from '../photoExporterProvider';
import { TagSuggestion } from './TagSuggestion';

export type PhotoActions = ReturnType<typeof usePhotoActions>;

/** What a gallery does with its photos, any number of them at the same time. `plate` is that of their vehicle. */
export function usePhotoActions(plate: string | undefined) {
  const context = useAppContext();
  const { container, router } = context;
  // Each call makes its own Saver, so that one running action does not stand in the way of
  // another. The options are spread last and may therefore replace errorText as the wording of a
  // failure.
  const run = (action: () => Promise<unknown>, options?: SaveOptions<unknown>) =>
    void new Saver(context).save(action, { failed: errorText, ...options });

  return {
    toggleShare({ id, isShareable }: VehiclePhoto) {
      // Sends the opposite of what the given photo says, not a command to flip. Two calls with the
      // same photo object ask for the same state twice instead of undoing each other.
      run(() => container.read(photoRepositoryProvider).setPhotoShareable(id, !isShareable), {
        done: isShareable
          ? 'Paylaşım kaldırıldı. Müşterinin önceden indirdiği kopya geri alınamaz.'
          : 'Fotoğraf müşterinin takip sayfasında görünür.',
      });
    },

    share(photo: VehiclePhoto, origin: Rect | undefined) {
      // Exporting changes nothing about the photo's record, which changesData tells the saver.
      run(() => container.read(photoExporterProvider).share(context, photo, { origin, plate }), { changesData: false });
    },

    async remove({ id }: VehiclePhoto) {
      const question = {
        title: 'Fotoğraf silinsin mi?',
        message:
          'Fotoğraf araç dosyasından kalkar; müşteriyle paylaşıldıysa takip sayfasından da kalkar. Geri alınamaz.',
        label: 'Sil',
        dataKey: 'photo-delete-confirm',
      };
      // Nothing is sent until this is confirmed, as a deletion also takes the photo from the
      // customer's tracking page.
      if (!(await confirmDestructive(context, question))) return;
      run(() => container.read(photoRepositoryProvider).deletePhoto(id), { done: 'Fotoğraf silindi.' });
    },

    async suggestTag({ id }: VehiclePhoto) {
      const intelligence = container.read(intelligenceRepositoryProvider);
      try {
        // Waited for here and not through run, because the dialog needs the suggestion before
        // there is anything to save.
        const suggestion = await intelligence.suggestTag(id);
        // The page may have been left while the suggestion was on its way, so that is checked
        // before a dialog is opened. Closing the dialog without confirming gives no true and ends
        // here too.
        if (!context.mounted || !(await router.show<boolean>(<TagSuggestion suggestion={suggestion} />))) return;
        // Not awaited, so the catch below covers just the suggestion and the dialog; a failure to
        // apply the category is reported by run.
        run(() => intelligence.applyCategory(id, suggestion.category), {
          done: `Kategori güncellendi: ${PhotoCategory[suggestion.category].label}`,
        });
      } catch (error) {
        // Stays silent once the page is gone, as the snack needs its context.
        if (context.mounted) showAppSnack(context, errorText(error), 'error');
      }
    },
  };
}
