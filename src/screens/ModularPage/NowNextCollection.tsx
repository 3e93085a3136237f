import type { ScreenProps } from '../screenProps';
import { CollectionPage, type CollectionParams } from './CollectionPage';

/** What all channels show now. It needs nothing beyond a collection: the tiles know current programmes. */
export const NowNextCollection = (props: ScreenProps<CollectionParams>) => <CollectionPage {...props} />;
