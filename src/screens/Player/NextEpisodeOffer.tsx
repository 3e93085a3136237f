import { PiPState } from 'src/services/playback/playerConstants';
import { BingeWatching } from './kit/bingeWatching/BingeWatching';
import { timeLeftToEndStream } from './kit/bingeWatching/bingeRules';
import type { BingeWatching as Binge } from './kit/bingeWatching/createBingeWatching';
import type { Player } from './session/player';

interface NextEpisodeOfferProps {
  player: Player;
  binge: Binge;
  bodyColor?: string;
}

export function NextEpisodeOffer({ player: { state }, binge, bodyColor }: NextEpisodeOfferProps) {
  const isHidden = !state.showBingeWatching || !state.playerCurrentTime || !state.videoDuration;
  return (
    <BingeWatching
      data={state.nextEpisodeData}
      bodyColor={bodyColor}
      timeLeftToEndStream={timeLeftToEndStream(state)}
      showBingeOverlay={isHidden || state.pipState === PiPState.OPEN}
      // Subtitles are at the bottom. iOS can't move them, and the offer's shade would make them illegible.
      isAtTop={state.tracks.formattedSelectedTextTrack.type === 'index'}
      onCloseBingeWatching={binge.onCloseBingeWatching}
      onPressBingeWatchingNextAsset={binge.onPressBingeWatchingNextAsset}
    />
  );
}
