import { addDays } from 'date-fns/addDays';
import { endOfDay } from 'date-fns/endOfDay';
import { isSameDay } from 'date-fns/isSameDay';
import { isToday } from 'date-fns/isToday';
import { startOfDay } from 'date-fns/startOfDay';
import { useCallback, useMemo, useRef, useState } from 'react';
import { Dimensions, type View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { renderRootHeaderRight } from 'src/components/header/RootNavigationHeaderRight';
import { SafeAreaView } from 'src/components/header/SafeAreaView';
import { useHeaderConfig } from 'src/components/header/useHeaderConfig';
import { LoadFailure } from 'src/components/loading/LoadFailure';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import type { PageStyling } from 'src/config/types';
import { InertView } from 'src/platform/inertView';
import { useTranslate } from 'src/services/locale/useTranslate';
import { getTheDayName } from 'src/services/time/formatDate';
import { useDebouncedCallback } from 'src/services/time/useDebouncedCallback';
import { selectChannels } from 'src/store/stripe/selectors';
import { selectUserCountryCode } from 'src/store/user/selectors';
import { EventName, NewRelicKPIKeys, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { DatePickerEPG } from './days/DatePickerEPG';
import { DatePickerEpgModal } from './days/DatePickerEpgModal';
import { EpgJumpMarkers } from './days/EpgJumpMarkers';
import { openingPosition } from './days/openingPosition';
import { useSelectedDate } from './days/useSelectedDate';
import { DetailsSheet } from './details/DetailsSheet';
import { EPGGrid } from './engine/EPGGrid';
import { EPGAlignment } from './engine/gridConfig';
import type { EPGGridHandle } from './engine/useGridHandle';
import { useFavoriteChannels } from './favorites/useFavoriteChannels';
import { guideConfig } from './guideConfig';
import type { GuideProgram } from './model/gridCells';
import { createDataDayPicker, hoursOfDay } from './model/guideDays';
import { guideChannels, guidePrograms } from './model/guideRecords';
import { primeTimeOf } from './model/primeTime';
import { useGuideCells } from './useGuideCells';
import { useGuideDay } from './useGuideDay';
import { useGuideLinks } from './useGuideLinks';

const SCROLL_REST_MS = 100;
const LAYOUT_REST_MS = 500;

/** The programme guide: one day of all channels, and the sheet of the programme that was pressed. */
export function EPGWrapper() {
  const pageStyle = usePageStyleFromTitle();
  const { top } = useSafeAreaInsets();
  const openLink = useGuideLinks(pageStyle);
  const [openProgram, setOpenProgram] = useState<GuideProgram>();
  return (
    <SafeAreaView
      edges={['left', 'right']}
      style={[
        commonStyles.flex,
        { backgroundColor: pageStyle.backgroundColor },
        pageStyle.increasedTopMargin && { marginTop: top },
      ]}
    >
      <InertView isInert={!!openProgram} style={commonStyles.flex}>
        <GuideOfDay pageStyle={pageStyle} openLink={openLink} openProgram={setOpenProgram} />
      </InertView>
      {openProgram && (
        <DetailsSheet
          pageStyle={pageStyle}
          program={openProgram}
          openLink={openLink}
          onClose={() => setOpenProgram(undefined)}
        />
      )}
    </SafeAreaView>
  );
}

interface GuideOfDayProps {
  pageStyle: PageStyling;
  openLink: (link: string) => void;
  openProgram: (program: GuideProgram) => void;
}

function GuideOfDay({ pageStyle, openLink, openProgram }: GuideOfDayProps) {
  const translate = useTranslate();
  const countryCode = useSelector(selectUserCountryCode);
  const channelList = useSelector(selectChannels).items;
  const grid = useRef<EPGGridHandle>(null);
  const dayButton = useRef<View>(null);
  const [config] = useState(guideConfig);
  const [selectedDate, setSelectedDate] = useSelectedDate();
  const [isDatePickerVisible, setIsDatePickerVisible] = useState(false);
  const [scrollPosition, setScrollPosition] = useState(() =>
    openingPosition(config, Dimensions.get('window').width, Date.now()),
  );
  const scrollToNow = useCallback(() => grid.current?.scrollToNow(), []);
  useHeaderConfig({ needsClose: false, needsCast: true, headerRight: renderRootHeaderRight });

  const isShowingToday = isToday(selectedDate);
  const dayStart = startOfDay(selectedDate).getTime();
  // The end of the day at which the grid has to begin after the user has pressed an arrow to the next or previous day.
  const entrance = useRef<EPGAlignment.start | EPGAlignment.end>(undefined);
  const showDayBeside = (days: 1 | -1) => {
    entrance.current = days === 1 ? EPGAlignment.start : EPGAlignment.end;
    setSelectedDate(addDays(selectedDate, days));
  };
  const { favoriteIds, setFavorite, loadFavorites } = useFavoriteChannels(pageStyle);
  const { firstVisibleRow, shownPrograms, clearPrograms, hasFailed, retry } = useGuideDay(selectedDate, () => {
    if (isShowingToday) scrollToNow();
    else if (entrance.current !== undefined) {
      const timeMs = entrance.current === EPGAlignment.start ? dayStart : endOfDay(dayStart).getTime();
      grid.current?.scrollToTime(timeMs, entrance.current, false);
    }
    entrance.current = undefined;
    loadFavorites();
  });
  const channels = useMemo(() => guideChannels(channelList, favoriteIds), [channelList, favoriteIds]);
  const programs = useMemo(() => guidePrograms(shownPrograms), [shownPrograms]);
  const cells = useGuideCells({ pageStyle, setFavorite, openProgram, openLink, scrollToNow });

  const noteScrollPosition = useDebouncedCallback(setScrollPosition, [], SCROLL_REST_MS);
  const [hasOpened, setHasOpened] = useState(false);
  const noteShown = useDebouncedCallback(
    () => {
      if (hasOpened) return;
      setHasOpened(true);
      if (isShowingToday) {
        TimeTrackingService.stopTrackTime(EventName.SHOW_FULL_EPG, undefined, NewRelicKPIKeys.SHOW_FULL_EPG);
      }
    },
    [isShowingToday, hasOpened],
    LAYOUT_REST_MS,
  );

  const primeTime = useMemo(() => primeTimeOf(countryCode, dayStart), [countryCode, dayStart]);
  const showToday = () => {
    setSelectedDate(new Date());
    scrollToNow();
  };
  const pickDay = (date: Date) => {
    if (!isSameDay(date, selectedDate)) {
      clearPrograms();
      entrance.current = undefined;
      setSelectedDate(date);
    } else if (isToday(date)) scrollToNow();
  };

  return (
    <>
      <EPGGrid
        ref={grid}
        label={translate('MODULE_MAIN_MENU_EPG')}
        config={config}
        channels={channels}
        programs={programs}
        startTime={dayStart}
        hoursCount={hoursOfDay(dayStart)}
        primeTimeHour={primeTime}
        onHorizontalScroll={noteScrollPosition}
        onVerticalScroll={(offset) => {
          firstVisibleRow.current = Math.floor(offset / (config.rowHeight + config.padding));
        }}
        onLayout={() => {
          // The guide opens at the current time without an animation, because the animation would begin at midnight.
          if (!hasOpened && isShowingToday) grid.current?.scrollToNow(EPGAlignment.center, false);
          noteShown();
        }}
        renderTopLeftAccessoryView={() => (
          <DatePickerEPG
            ref={dayButton}
            pageStyle={pageStyle}
            selectedDate={selectedDate}
            setIsDatePickerVisible={setIsDatePickerVisible}
          />
        )}
        {...cells}
      />
      {hasFailed && <LoadFailure onRetry={retry} />}
      <EpgJumpMarkers
        // Hidden until the grid has scrolled to the current time. Before that, these would be the markers for midnight.
        visible={hasOpened}
        config={config}
        scrollPos={scrollPosition}
        selectedDate={dayStart}
        nextDateLabel={getTheDayName(addDays(dayStart, 1))}
        prevDateLabel={getTheDayName(addDays(dayStart, -1))}
        primeTime={new Date(primeTime).getHours()}
        dayButton={dayButton}
        onPressNextDateJumpMarker={() => showDayBeside(1)}
        onPressPrevDateJumpMarker={() => showDayBeside(-1)}
        onPressNowJumpMarker={showToday}
        onPressPrimeTimeJumpMarker={() => grid.current?.scrollToTime(primeTime, EPGAlignment.center)}
      />
      <DatePickerEpgModal
        opener={dayButton}
        isDatePickerVisible={isDatePickerVisible}
        setIsDatePickerVisible={setIsDatePickerVisible}
        dates={createDataDayPicker()}
        selectedDate={selectedDate}
        setSelectedDate={pickDay}
      />
    </>
  );
}
