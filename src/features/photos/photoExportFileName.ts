import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';

const EXTENSIONS: Readonly<Record<string, string>> = {
  jpg: 'jpg',
  jpeg: 'jpg',
  png: 'png',
  webp: 'webp',
  heic: 'heic',
};

function extensionOf(source: string): string {
  const path = source.split('?', 1)[0]!.toLowerCase();
  const ending = path.includes('.') ? path.slice(path.lastIndexOf('.') + 1) : '';
  return (Object.hasOwn(EXTENSIONS, ending) && EXTENSIONS[ending]) || 'jpg';
}

/** "ravelo-34ABC123-812.jpg": who gets the photo can tell which vehicle it shows. */
export function photoExportFileName({ id, localPath, url }: VehiclePhoto, plate = ''): string {
  const parts = ['ravelo', plate.toUpperCase().replace(/[^A-Z0-9]/g, ''), id.replace(/[^A-Za-z0-9_-]/g, '')];
  const name = parts.filter((part, i) => part || i !== 1).join('-');
  return `${name}.${extensionOf(localPath ?? url ?? '')}`;
}
