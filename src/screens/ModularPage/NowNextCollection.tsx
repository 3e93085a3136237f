import type { ScreenProps } from '../screenProps';
import { CollectionPage, type CollectionParams } from './CollectionPage';

/** What runs on all channels now: the tiles are those of any collection, and a press plays the channel. */
export const NowNextCollection = (props: ScreenProps<CollectionParams>) => <CollectionPage {...props} />;
