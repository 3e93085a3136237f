import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useBookmarkDataManager } from 'src/components/bookmarks/useBookmarkDataManager';
import { HitSlop } from 'src/components/buttons/HitSlop';
import type { Icon } from 'src/components/images/createIcon';
import { hexColorToRGBA } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { keyboardFocus } from 'src/platform/keyboardFocus';
import { useReachability } from 'src/platform/reachability';
import { ItemBookmarkIdType } from 'src/services/content/enumerations';
import type { ContentMetadata } from 'src/services/content/types';
import { useTranslate } from 'src/services/locale/useTranslate';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';
import { useTileAction } from '../tileActions';
import { RemovalSheet } from './RemovalSheet';
import { type RemovalOption, removalOptionsOf } from './removalOptions';

const SHEET = 'removal';

export interface RemovalCallbacks {
  onRemoveBookmarkSuccess?: (type: ItemBookmarkIdType) => void;
  onRemoveBookmarkFailure?: (error: unknown) => void;
}

interface MoreIconProps extends RemovalCallbacks {
  currentItem: ContentMetadata;
  pageStyle: PageStyling;
  Icon?: Icon;
}

/** The button with which the user removes an item from the row "Continue watching". */
export function MoreIcon({ Icon, ...more }: MoreIconProps) {
  const options = removalOptionsOf(more.currentItem);
  return Icon && options ? <MoreButton {...more} Icon={Icon} options={options} /> : null;
}

interface MoreButtonProps extends MoreIconProps {
  Icon: Icon;
  options: readonly RemovalOption[];
}

function MoreButton({
  currentItem,
  pageStyle,
  Icon,
  options,
  onRemoveBookmarkSuccess,
  onRemoveBookmarkFailure,
}: MoreButtonProps) {
  const translate = useTranslate();
  const { isConnected } = useReachability();
  const [isSheetOpen, setSheetOpen] = useState(false);
  const { deleteBookmarkData, isLoading } = useBookmarkDataManager(onRemoveBookmarkSuccess, onRemoveBookmarkFailure);
  const { bodyColor } = pageStyle;

  const remove = ({ type }: RemovalOption) => {
    setSheetOpen(false);
    void deleteBookmarkData(type, type === ItemBookmarkIdType.SERIES ? currentItem.series_id : currentItem.id);
  };
  const label = translate(LANGUAGE_KEYS.REMOVE_BOOKMARK.REMOVE_ASSET_FROM_CONTINUE_WATCHING);
  const openSheet = () => {
    setSheetOpen(true);
    keyboardFocus.save(SHEET);
  };
  const closeSheet = () => {
    setSheetOpen(false);
    keyboardFocus.restore(SHEET);
  };
  const replaced = useTileAction(label, isLoading ? undefined : openSheet);
  return (
    <>
      <Pressable
        {...replaced}
        role="button"
        aria-label={label}
        disabled={isLoading}
        onPress={openSheet}
        style={styles.button}
      >
        <HitSlop />
        <Icon fill={isLoading ? hexColorToRGBA(bodyColor, 0.5) : bodyColor} />
      </Pressable>
      {isSheetOpen && isConnected && (
        <RemovalSheet options={options} pageStyle={pageStyle} onChoose={remove} onClose={closeSheet} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // The icon is 8 points higher than the line beside it. These margins keep a row from growing when a film was begun.
  button: { marginLeft: 8, marginVertical: -4 },
});
