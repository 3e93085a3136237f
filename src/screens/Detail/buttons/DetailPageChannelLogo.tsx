import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { BaseTileImage } from 'src/components/tiles/images/BaseTileImage';
import { isTablet } from 'src/platform/screen/scaling';
import { contentProviderIdOf } from 'src/services/content/contentProviderId';
import { isCoreContentMetadata, isVodData } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { selectContentProvidersById, selectIfContentProvidersAwaited } from 'src/store/stripe/selectors';

interface DetailPageChannelLogoProps {
  item: ContentMetadata;
  /** The result of `useProviderLogo`: an address, or the name of a service without a logo. */
  logo: string;
  textStyle?: StyleProp<TextStyle>;
}

/** The channel or service that an item comes from. */
export function DetailPageChannelLogo({ item, logo, textStyle }: DetailPageChannelLogoProps) {
  const providerId = contentProviderIdOf(item, 'catchup', 'own');
  const provider = useSelector(selectContentProvidersById(providerId));
  const areProvidersAwaited = useSelector(selectIfContentProvidersAwaited);
  const [aspectRatio, setAspectRatio] = useState(2);
  const source = (isCoreContentMetadata(item) && item.channel?.images?.logo) || logo;
  const mayShowProvider = provider?.showLogo !== false;
  if (source && (!isVodData(item) || (mayShowProvider && source !== provider?.name))) {
    return (
      <BaseTileImage
        key={source}
        source={source}
        onLoad={({ width, height }) => setAspectRatio(width / height || 2)}
        style={[styles.logo, { aspectRatio }]}
      />
    );
  }
  // When a link starts the client, this page may open before the services have loaded. The space of the logo is
  // reserved, so that the texts below don't move later.
  if (providerId && !source && areProvidersAwaited) return <View style={styles.logo} />;
  if (!provider?.name || (source && !mayShowProvider)) return null;
  return (
    <StyledText numberOfLines={1} style={[styles.name, textStyle]}>
      {provider.name}
    </StyledText>
  );
}

const styles = StyleSheet.create({
  logo: { height: 32, marginBottom: 8, alignSelf: isTablet ? 'flex-start' : 'center' },
  name: {
    marginBottom: 8,
    fontFamily: Fonts.main.bold,
    fontSize: 16,
    color: 'white',
    textAlign: isTablet ? 'left' : 'center',
  },
});
