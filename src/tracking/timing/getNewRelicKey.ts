import { PlayingAssetType } from 'src/services/content/enumerations';
import { NewRelicKPIKeys } from './timingNames';

/** Returns the key for reporting how long a detail page took to appear. */
export function getNewRelicKey(assetType: string | undefined, isSeries: boolean): NewRelicKPIKeys | undefined {
  if (assetType === PlayingAssetType.LIVE) {
    return isSeries ? NewRelicKPIKeys.SHOW_LIVE_SERIES_DETAIL_PAGE : NewRelicKPIKeys.SHW_LIVE_MOVIE_DETAIL_PAGE;
  }
  if (assetType === PlayingAssetType.VOD) {
    return isSeries ? NewRelicKPIKeys.SHOW_SERIES_DETAIL_PAGE : NewRelicKPIKeys.SHOW_VOD_DETAIL_PAGE;
  }
  return undefined;
}
