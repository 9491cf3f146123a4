import { useEffect, useState } from 'react';
import { NetworkStatus } from '~/core/network/NetworkStatus';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';

/** "missing" is a photo that has never had an address, "failed" one that can't be had from there. */
type PictureState = 'loading' | 'loaded' | 'failed' | 'missing';

/** Where a photo can be had from: the phone, as long as it lies there, else the server. */
export function usePicture({ localPath, thumbUrl, url }: VehiclePhoto, { small }: { small: boolean }) {
  const [loaded, setLoaded] = useState<string>();
  const [failed, setFailed] = useState<readonly string[]>([]);
  // What failed for want of a connection comes with the next one.
  useEffect(() => NetworkStatus.offline.listen((offline) => void (offline || setFailed([]))), []);

  const remote = (small && thumbUrl) || url;
  const address = [localPath, remote].find((source) => source && !failed.includes(source));
  const state = (): PictureState => {
    if (!address) return remote ? 'failed' : 'missing';
    return address === loaded ? 'loaded' : 'loading';
  };
  const image = address && {
    src: address,
    loading: 'lazy' as const,
    decoding: 'async' as const,
    draggable: false,
    onLoad: () => setLoaded(address),
    onError: () => setFailed((former) => [...former, address]),
  };
  return { state: state(), image };
}
