import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { lightGrey } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { useTestProps } from 'src/platform/accessibility';
import { FadedEdges } from 'src/platform/fadedEdges';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import { noSeasonName, type SeasonEntry } from 'src/services/content/seasons';
import { useTranslate } from 'src/services/locale/useTranslate';
import { isOtherEpisodes, type SeasonPickerProps, seasonLabel, seasonsHeading } from './seasonLabel';

const START_PADDING = 32;
/** The number of seasons that are visible without scrolling. */
const MAX_WITHOUT_SCROLLING = 9;

/** If not all seasons are visible at once, the strip first shows the selected one with this many seasons before it. */
const BEFORE_SELECTED = 4;

const ENTRY_WIDTH = 46;
/**
 * Returns the width of an entry. The last one, for episodes without a season, is wider because it has a name instead of
 * a number.
 */
const widthOf = (season?: SeasonEntry) => (season?.title === noSeasonName ? 150 : ENTRY_WIDTH);

/** Returns the scroll offsets at which the strip may stop: after each season. */
export function calculateForItems(list: readonly SeasonEntry[]): number[] {
  let end = 40;
  return list.map((season) => {
    end += widthOf(season);
    return end;
  });
}

/** The season picker on tablets and in the player: the numbers of all seasons, side by side. */
export function SeasonsSelectorWide({
  list,
  selected,
  onSelect,
  testID,
  pageStyle: { bodyColor },
}: SeasonPickerProps & { pageStyle: PageStyling }) {
  const translate = useTranslate();
  const testProps = useTestProps();
  const selectedIndex = list.findIndex(({ season_no }) => season_no === selected);
  return (
    <View style={styles.container} {...testProps(testID)}>
      <StyledText role="heading" style={[styles.heading, { color: bodyColor }]}>
        {translate(seasonsHeading(list))}
      </StyledText>
      <FadedEdges left={{ hidden: 22, fade: 14 }} right={{ hidden: 12, fade: 28 }} style={styles.window}>
        <FlatList
          horizontal
          nestedScrollEnabled
          data={list}
          extraData={selected}
          keyExtractor={({ title }, index) => `${title || 'noId'}${index}`}
          getItemLayout={(_, index) => ({
            index,
            length: widthOf(list[index]),
            offset: START_PADDING + index * ENTRY_WIDTH,
          })}
          initialScrollIndex={list.length > MAX_WITHOUT_SCROLLING ? Math.max(0, selectedIndex - BEFORE_SELECTED) : 0}
          initialNumToRender={list.length}
          scrollEnabled={list.length > MAX_WITHOUT_SCROLLING}
          snapToOffsets={calculateForItems(list)}
          snapToAlignment="start"
          decelerationRate="fast"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.strip}
          renderItem={({ item }) => (
            <Pressable
              role="tab"
              aria-selected={item.season_no === selected}
              disabled={list.length === 1}
              testID={`${APPIUM_KEYS.DETAIL.SEASON_BUTTON}${item.title}`}
              onPress={() => onSelect(item.season_no)}
              style={[styles.entry, { width: widthOf(item) }, item.season_no === selected && styles.selected]}
            >
              <StyledText
                numberOfLines={1}
                style={[
                  styles.number,
                  { color: item.season_no === selected || isOtherEpisodes(item) ? bodyColor : lightGrey(0.7) },
                ]}
              >
                {isOtherEpisodes(item) ? translate(seasonLabel(item)) : item.season_no}
              </StyledText>
            </Pressable>
          )}
        />
      </FadedEdges>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', marginTop: 24, marginLeft: widthPercentageToDP(16, 32) },
  heading: { fontFamily: Fonts.main.bold, fontSize: 20 },
  window: { width: 546, height: 42, flexShrink: 1 },
  strip: { paddingLeft: START_PADDING, paddingRight: 46 },
  entry: {
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: 'transparent',
    borderRadius: 4,
    // Puts the focus outline inside the entry, because the strip cuts off what lies outside.
    outlineOffset: -2,
  },
  selected: { borderColor: lightGrey(0.7) },
  number: { fontFamily: Fonts.main.bold, fontSize: 16 },
});
