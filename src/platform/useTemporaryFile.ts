import { useEffect, useState } from 'react';
import { useLatest } from '~/core/utils/useLatest';
import { platform } from '~/platform';

interface TemporaryFile {
  /** Where the page finds it; none until it has come. */
  readonly address?: string;
  readonly failed: boolean;
}

/** Has something loaded as a file that goes with the component. */
export function useTemporaryFile(load: () => Promise<Blob>): TemporaryFile {
  const [file, setFile] = useState<TemporaryFile>({ failed: false });
  const loadNow = useLatest(load);
  useEffect(() => {
    const { temporaryFiles } = platform;
    let isWanted = true;
    const show = (next: TemporaryFile) => void (isWanted && setFile(next));
    const written = loadNow().then((content) => temporaryFiles.write(content));
    written.then(
      (address) => show({ address, failed: false }),
      () => show({ failed: true }),
    );
    return () => {
      isWanted = false;
      void written.then(temporaryFiles.delete, () => {});
    };
  }, []);
  return file;
}
