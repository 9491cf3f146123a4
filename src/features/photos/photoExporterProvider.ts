import { provider } from '~/core/container';
import type { PhotoExporter } from './PhotoExporter';
import { ShareSheetPhotoExporter } from './ShareSheetPhotoExporter';

export const photoExporterProvider = provider((): PhotoExporter => new ShareSheetPhotoExporter(), {
  name: 'photoExporter',
});
