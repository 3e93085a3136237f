import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { hideBootSplash } from 'src/platform/bootSplash';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { VideoView } from 'src/platform/video';

const TavorinLogoVideo = require('src/assets/App/tavorinLogo.mp4');

/** After this time, the start continues even if the video can't play. The video itself is much shorter. */
const TIMEOUT_MS = 10_000;

export function LogoVideo({ onEnd }: { onEnd: () => void }) {
  const isLoaded = useRef(false);

  const onTimeout = useStableCallback(onEnd);
  useEffect(() => {
    hideBootSplash();
    const timer = setTimeout(() => onTimeout(), TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    <VideoView
      source={TavorinLogoVideo}
      style={StyleSheet.absoluteFill}
      cover
      muted
      mixWithOthers
      playsInBackground
      allowsPictureInPicture={false}
      onLoad={() => {
        isLoaded.current = true;
      }}
      onEnd={() => {
        if (isLoaded.current) onEnd();
      }}
      onError={onEnd}
    />
  );
}
