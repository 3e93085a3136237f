import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { openExternalUrl } from 'src/components/deeplinks/openExternalUrl';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { useTranslate } from 'src/services/locale/useTranslate';
import { selectAppConfig } from 'src/store/config/selectors';
import { useTracking } from 'src/tracking/context/useTracking';
import { SWRVE_EXTERNAL_URL_TRIGGERED } from 'src/tracking/events/eventNames';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';

/**
 * A placeholder with two uses. In the translated hint, it marks the place of the link. In the configured address of the
 * help page, it is replaced by the words that the link shows.
 */
export const URL_ERROR_PLACEHOLDER = '%error_code_url%';

interface ErrorWithPressableURLProps {
  textColor: string;
  urlTextColor?: string;
  descriptionStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
  urlTextStyle?: StyleProp<TextStyle>;
}

/** Says where to find help with an error. Renders nothing if no help address is configured. */
export function ErrorWithPressableURL({
  textColor,
  urlTextColor,
  descriptionStyle,
  textStyle,
  urlTextStyle,
}: ErrorWithPressableURLProps) {
  const errorCodeUrl = useSelector(selectAppConfig)?.errorCodeUrl;
  const translate = useTranslate();
  const track = useTracking();
  if (!errorCodeUrl) return null;

  const { HINT, URL } = LANGUAGE_KEYS.ERROR_MESSAGE_INSTRUCTION;
  const linkText = translate(URL);
  const [before, after] = translate(HINT).split(URL_ERROR_PLACEHOLDER);

  const openHelp = () => {
    const url = errorCodeUrl.replace(URL_ERROR_PLACEHOLDER, () => encodeURIComponent(linkText));
    track(SWRVE_EXTERNAL_URL_TRIGGERED, { url_string: url, link_type: linkText });
    void openExternalUrl(url);
  };

  return (
    <StyledText category="body1" center style={[{ color: textColor }, descriptionStyle, textStyle]}>
      {before}
      <StyledText role="link" onPress={openHelp} style={[styles.link, urlTextStyle, { color: urlTextColor }]}>
        {linkText}
      </StyledText>
      {after ? ` ${after}` : null}
    </StyledText>
  );
}

const styles = StyleSheet.create({
  link: { fontFamily: Fonts.main.extrabold },
});
