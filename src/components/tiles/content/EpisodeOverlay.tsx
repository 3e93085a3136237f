import type { ComponentProps } from 'react';
import { useSelector } from 'react-redux';
import { useBookmark } from 'src/components/bookmarks/useBookmark';
import { DialogView } from 'src/components/dialogs/DialogView';
import { errorDialogProps } from 'src/components/dialogs/errorDialogProps';
import { useDetailPageButtonPressCallbacks } from 'src/components/playback/useDetailPageButtonPressCallbacks';
import type { SeriesDetails } from 'src/services/content/types';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { isPlayerScreen } from 'src/services/navigation/navigation';
import { selectPlayerConfig } from 'src/store/player/selectors';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { ProgramOverlay } from '../overlay/ProgramOverlay';
import { type TileItem, tileFields } from './tileItem';

interface EpisodeOverlayProps {
  item: TileItem;
  overlay: ComponentProps<typeof ProgramOverlay>;
  handleShowLoginDialog?: (isShown: boolean) => void;
  playDisabled?: boolean;
  seasonsData?: SeriesDetails;
}

const nothing = () => {};

/**
 * The overlay of an episode that can be played from its tile. The play button is missing while that episode is playing.
 */
export function EpisodeOverlay({
  item: tileItem,
  overlay,
  handleShowLoginDialog = nothing,
  playDisabled,
  seasonsData,
}: EpisodeOverlayProps) {
  const item = tileFields(tileItem);
  const [bookmark] = useBookmark(item.id, item.duration, item.air_time_start, item.air_time_end);
  const playingId = useSelector(selectPlayerConfig).videoItem?.id;
  const press = useDetailPageButtonPressCallbacks({
    item,
    bookmark,
    handleShowLoginDialog,
    disabled: playDisabled,
    seasonsData,
  });
  const play = press.handleWatchPress ?? press.on3rdPartySeriesPress ?? press.handleTrailerPress;
  const isPlaying = isPlayerScreen() && playingId === item.id;
  return (
    <>
      <ProgramOverlay {...overlay} onPressPlaySeriesItem={isPlaying ? undefined : play} />
      {press.isOutsideOfAvailabilityWindow && (
        <DialogView
          {...errorDialogProps(APPLICATION_ERRORS.AM01)}
          actionButtonTitle={UI_TEXT_KEYS.OK_BUTTON}
          actionButtonOnPress={() => press.setIsOutsideOfAvailabilityWindow(false)}
        />
      )}
    </>
  );
}
