import type { SCREEN } from 'src/services/navigation/screens';
import type { ScreenProps } from '../screenProps';
import { CollectionPage } from './CollectionPage';

/** What all channels show now. It needs nothing beyond a collection: the tiles know current programmes. */
export const NowNextCollection = (props: ScreenProps<SCREEN.NOW_NEXT_COLLECTION>) => <CollectionPage {...props} />;
