import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ChannelLogo } from 'src/components/provider/ChannelLogo';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { COLOR } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { toggled } from 'src/platform/accessibility';
import { useTranslate } from 'src/services/locale/useTranslate';
import { selectChannelLogoById } from 'src/store/stripe/selectors';
import { selectIfUserIsGuest } from 'src/store/user/selectors';
import { useGridTurns } from '../engine/GridTurns';
import { FavoriteIcon, NotFavoriteIcon } from '../guideIcons';
import type { GuideChannel } from '../model/guideRecords';
import { cellPress } from './cellPress';

interface ChannelCellProps {
  channel: GuideChannel;
  pageStyle: PageStyling;
  onFavoriteChange: (channelId: string, isFavorite: boolean) => void;
  onPlay: (channelId: string) => void;
}

export function ChannelCell({ channel, pageStyle, onFavoriteChange, onPlay }: ChannelCellProps) {
  const { id, name = '' } = channel;
  const { position, isFavorite } = channel.extra;
  const isGuest = useSelector(selectIfUserIsGuest);
  const logo = useSelector(selectChannelLogoById(id));
  const translate = useTranslate();
  const turns = useGridTurns(id);
  const Star = isFavorite ? FavoriteIcon : NotFavoriteIcon;
  return (
    <View testID={`${APPIUM_KEYS.EPG.CHANNEL_NAME}${name.replace(/\s/g, '')}`} style={styles.cell}>
      <Pressable
        {...(!isGuest && { ...toggled(isFavorite), ...cellPress(() => onFavoriteChange(id, !isFavorite)) })}
        aria-label={isGuest ? undefined : [position, name, translate('MODULE_MAIN_MENU_FAVOURITES')].join(', ')}
        style={styles.favorite}
        disabled={isGuest}
      >
        {!isGuest && (
          <View testID={`${APPIUM_KEYS.EPG.CHANNEL_FAVORITE_ICON}${isFavorite ? 'FAVORITE' : 'NOT_FAVORITE'}`}>
            <Star width={20} height={20} fill={pageStyle.bodyColor} />
          </View>
        )}
        <StyledText testID={`${APPIUM_KEYS.EPG.CHANNEL_NUMBER}${position}`} style={styles.position}>
          {position}
        </StyledText>
      </Pressable>
      <Pressable {...turns} {...cellPress(() => onPlay(id))} role="button" aria-label={name} style={styles.logoArea}>
        <ChannelLogo logo={logo} name={name} logoStyle={styles.logo} nameStyle={styles.name} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { flex: 1, flexDirection: 'row', alignItems: 'center', marginRight: 2, backgroundColor: COLOR.CYAN_BLUE },
  favorite: { paddingLeft: 12, alignItems: 'center', justifyContent: 'center', height: '100%', minWidth: 32 },
  position: { fontFamily: Fonts.main.regular, color: COLOR.WHITE, fontSize: 12, textAlign: 'center' },
  logoArea: { flex: 1, height: '100%', alignItems: 'flex-end', justifyContent: 'center' },
  logo: { width: 44, height: 32, marginHorizontal: 12 },
  name: { fontFamily: Fonts.main.regular, width: 50, marginLeft: 4, color: COLOR.WHITE, fontSize: 12 },
});
