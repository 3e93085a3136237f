import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useReachability } from 'src/platform/reachability';
import { selectVideoQuality } from 'src/store/user/selectors';

/**
 * Returns the limit that the viewer has set for videos on a mobile network, in bits per second. On other networks it is
 * 0, which means no limit.
 */
export function useMaxBitRate(): number {
  const quality = useSelector(selectVideoQuality);
  const { isConnected, type } = useReachability();
  // While there is no network, the limit of the last one stays. Each change of the limit makes Android discard what the
  // video has loaded, and that is all that the viewer can watch until the network is back.
  const [lastNetwork, setLastNetwork] = useState(type);
  if (isConnected && type !== lastNetwork) setLastNetwork(type);
  return lastNetwork === 'cellular' ? (quality?.numericValue ?? 0) : 0;
}
