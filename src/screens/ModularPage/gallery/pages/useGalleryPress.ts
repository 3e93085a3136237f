import { useNavigation } from '@react-navigation/native';
import type { EditorialItem } from 'src/config/types';
import type { ContentMetadata } from 'src/services/content/types';
import { SCREEN } from 'src/services/navigation/screens';
import { EventName, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { useEditorialItemPress } from '../../editorial/useEditorialItemPress';
import type { GalleryPageProps } from './GalleryPageProps';

interface Navigation {
  navigate(name: string, params?: object): void;
}

type Page<Item> = Pick<GalleryPageProps<Item>, 'item' | 'prevScreen' | 'stripeTitle'>;

/**
 * Returns the function for a press on a gallery page. It opens the item's details page. Unlike a press in a row, it
 * never starts the player.
 */
export function useContentPress({ item, prevScreen, stripeTitle }: Page<ContentMetadata>) {
  const navigation = useNavigation<Navigation>();
  return () => {
    TimeTrackingService.startTrackTime(EventName.SHOW_DETAIL_PAGE, { from: 'Gallery' });
    navigation.navigate(SCREEN.DETAILS, { item, prevScreen, stripeTitle });
  };
}

export function useEditorialPress({ item, prevScreen, stripeTitle }: Page<EditorialItem>) {
  const press = useEditorialItemPress({ navigation: useNavigation<Navigation>() });
  return () => press(item, prevScreen, stripeTitle);
}
