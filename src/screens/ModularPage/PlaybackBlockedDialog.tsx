import { DialogView } from 'src/components/dialogs/DialogView';
import type { BlockReason } from 'src/components/playback/getBlockReason';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

const texts: Record<BlockReason, { title: string; button: string }> = {
  blackout: { title: UI_TEXT_KEYS.BLACKOUT_PROGRAM_ERROR_TITLE, button: UI_TEXT_KEYS.BLACKOUT_PROGRAM_CLOSE_BUTTON },
  ageLimit: { title: UI_TEXT_KEYS.PROFILE_BLOCK_PROGRAM_ERROR_MESSAGE, button: UI_TEXT_KEYS.CLOSE_BUTTON },
};

/** Tells the user why a programme can't be played. */
export function PlaybackBlockedDialog({ blockReason, onClose }: { blockReason?: BlockReason; onClose: () => void }) {
  if (!blockReason) return null;
  const { title, button } = texts[blockReason];
  return <DialogView title={title} actionButtonTitle={button} actionButtonOnPress={onClose} />;
}
