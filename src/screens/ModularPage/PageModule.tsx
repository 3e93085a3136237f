import { memo, useCallback } from 'react';
import { isGallery } from 'src/components/gallery/isGallery';
import { Stripe } from 'src/components/rows/Stripe';
import type { ModuleHandle } from 'src/components/rows/useRowStatuses';
import type { TileItem } from 'src/components/tiles/content/tileItem';
import { isNowNextDataSource } from 'src/config/dataSourceKinds';
import { CCQCcModuleType } from 'src/config/libraryAliases';
import type { AppModuleConfig, DataSource, PageStyling } from 'src/config/types';
import type { ScreenNavigation } from '../screenProps';
import { Collection } from './collection/Collection';
import { Gallery } from './gallery/Gallery';
import { NowNextStripe } from './nowNext/NowNextStripe';
import { INITIAL_STRIPES_COUNT } from './nowNext/useStripeImperativeHandle';

interface PageModuleProps {
  module: AppModuleConfig;
  index: number;
  pageTitle: string;
  pageStyle: PageStyling;
  navigation: ScreenNavigation;
  isSportsPage: boolean;
  isRoot: boolean;
  registerHandle: (moduleId: string, handle: ModuleHandle | null) => void;
  setHasGallery: (hasGallery: boolean) => void;
  onItemPress: (item: TileItem, module: AppModuleConfig) => void;
  onDataRetrieved: (moduleId: string, count: number) => void;
  onFailure: (moduleId: string) => void;
}

type NowNextModule = AppModuleConfig & { datasource: DataSource };

const { STRIPE, COLLECTION } = CCQCcModuleType;

/** Renders a module of a page with the component for its kind. Unknown kinds render nothing. */
export const PageModule = memo(function PageModule({
  module,
  index,
  pageTitle,
  pageStyle,
  navigation,
  isSportsPage,
  isRoot,
  registerHandle,
  setHasGallery,
  onItemPress,
  onDataRetrieved,
  onFailure,
}: PageModuleProps) {
  const { id, module: kind, type: template, datasource } = module;
  const register = useCallback((handle: ModuleHandle | null) => registerHandle(id, handle), [registerHandle, id]);

  if (kind === COLLECTION.name && datasource) {
    return (
      <Collection
        navigation={navigation}
        datasource={datasource}
        moduleId={id}
        title={pageTitle}
        moduleStyle={module.style?.collection}
        template={template}
        onDataRetrieved={onDataRetrieved}
      />
    );
  }
  if (kind !== STRIPE.name) return null;
  if (isGallery(module)) {
    return (
      <Gallery
        ref={register}
        module={module}
        pageStyle={pageStyle}
        prevScreen={pageTitle}
        setHasGallery={setHasGallery}
        onDataRetrieved={onDataRetrieved}
        onFailure={onFailure}
      />
    );
  }
  if (datasource && isNowNextDataSource(datasource)) {
    return (
      <NowNextStripe
        ref={register}
        module={module as NowNextModule}
        navigation={navigation}
        stripeIndex={index}
        itemId={id}
        lastViewableItem={INITIAL_STRIPES_COUNT}
        onItemPress={onItemPress}
        onDataRetrieved={onDataRetrieved}
        onFailure={onFailure}
      />
    );
  }
  return (
    <Stripe
      ref={register}
      module={module}
      navigation={navigation}
      stripeIndex={index}
      onItemPress={onItemPress}
      onDataRetrieved={onDataRetrieved}
      onFailure={onFailure}
      isSportsPage={isSportsPage}
      needsSeasonAndEpisodeIndicator={isSportsPage && isRoot}
    />
  );
});
