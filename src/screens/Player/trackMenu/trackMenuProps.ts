import type { MediaTrack } from '../kit/tracks/types';

export interface TrackMenuProps {
  isVisible: boolean;
  onClose: () => void;
  audioTracks?: readonly MediaTrack[];
  /** The first entry is "off". */
  textTracks?: readonly MediaTrack[];
  selectedAudioTrack?: MediaTrack;
  selectedTextTrack?: MediaTrack;
  onAudioTrackPress: (track: MediaTrack) => void;
  onTextTrackPress: (track: MediaTrack) => void;
  bodyColor?: string;
}
