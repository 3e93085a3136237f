import { Fragment, useCallback, useEffect, useMemo } from 'react';
import { channelDayRow, isChannelDayRow } from 'src/components/rows/channelDays/channelDays';
import { RowFailure } from 'src/components/rows/RowFailure';
import { Stripe } from 'src/components/rows/Stripe';
import { StripePlaceholder } from 'src/components/rows/StripePlaceholder';
import { useRowStatuses } from 'src/components/rows/useRowStatuses';
import type { AppModuleConfig, AppPageConfig, PageStyling } from 'src/config/types';
import { DATASOURCE_REQUEST_METHODS_3 } from 'src/environments/dataSourceMethods';
import type { FavoriteTypes } from 'src/services/content/favorites';
import type { ContentMetadata } from 'src/services/content/types';
import { getDetailPageIntent } from 'src/services/navigation/pageIntents';
import type { TrackLater } from 'src/tracking/context/useTrackingWithTimeout';
import type { StackNavigation } from '../../screenProps';
import { RelatedContentStripe } from './RelatedContentStripe';
import { useOpenDetails } from './useOpenDetails';
import { useRelatedContentDataManager } from './useRelatedContentDataManager';

interface DetailRowsProps {
  page: AppPageConfig;
  pageStyle: PageStyling;
  navigation: StackNavigation;
  /** The item for which related content is loaded. */
  itemId: string | undefined;
  itemType: FavoriteTypes;
  /** The channel that broadcasts the page's item. */
  channelId?: string;
  /** The row that this page was opened from. */
  stripeTitle?: string;
  trackLater: TrackLater;
}

const isRelatedContent = ({ datasource }: AppModuleConfig) =>
  datasource?.request?.method === DATASOURCE_REQUEST_METHODS_3.RELATED_CONTENT;

/** The rows below the item, as the configuration defines them for this page. */
export function DetailRows({
  page,
  pageStyle,
  navigation,
  itemId,
  itemType,
  channelId = '',
  stripeTitle,
  trackLater,
}: DetailRowsProps) {
  const { title } = page;
  const modules = useMemo(
    () => page.modules.map((module) => (isChannelDayRow(module) ? channelDayRow(module, channelId) : module)),
    [page, channelId],
  );
  const { reportCount, reportFailure, registerHandle, firstFailed, retryFailed } = useRowStatuses(modules);
  const { data: related, getRelatedContent } = useRelatedContentDataManager();
  const openDetails = useOpenDetails(navigation, trackLater);
  const hasRelatedContent = modules.some(isRelatedContent);

  useEffect(() => {
    if (hasRelatedContent) void getRelatedContent(itemId, itemType);
  }, [hasRelatedContent, getRelatedContent, itemId, itemType]);

  const pressConfigured = useCallback(
    (item: ContentMetadata | object) =>
      openDetails(item as ContentMetadata, {
        sectionTitle: title,
        prevScreen: getDetailPageIntent(item as ContentMetadata).name,
        stripeTitle,
      }),
    [openDetails, title, stripeTitle],
  );

  return modules.map((module, index) => {
    if (!isRelatedContent(module)) {
      return (
        <Fragment key={module.id}>
          <Stripe
            ref={(handle) => registerHandle(module.id, handle)}
            stripeIndex={index}
            module={module}
            navigation={navigation as never}
            onItemPress={pressConfigured}
            onDataRetrieved={reportCount}
            onFailure={reportFailure}
          />
          {module.id === firstFailed && <RowFailure module={module} index={index} onRetry={retryFailed} />}
        </Fragment>
      );
    }
    if (!related) return <StripePlaceholder key={module.id} type={module.type} />;
    return (
      <RelatedContentStripe
        key={module.id}
        pageModule={module}
        pageStyle={pageStyle}
        relatedContentItems={related}
        onPress={(item) =>
          openDetails(item, { sectionTitle: module.title, prevScreen: title, stripeTitle: module.title })
        }
      />
    );
  });
}
