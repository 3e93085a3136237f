import { useEffect, useRef } from 'react';
import { ScrollView, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { ActionButton } from 'src/components/buttons/ActionButton';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { hexColorToRGBA } from 'src/config/colors';
import { useTestProps } from 'src/platform/accessibility';
import { isTablet } from 'src/platform/screen/scaling';
import type { ApplicationErrorRecord } from 'src/services/errors/applicationErrors';
import { useTranslate } from 'src/services/locale/useTranslate';
import { selectDefaultPageStyle } from 'src/store/config/selectors';
import { setBlockFullscreen, setUnblockFullscreen } from 'src/store/player/actions';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';
import { DialogWindow } from './DialogWindow';
import { buttonBorder, dialogStyles as styles } from './dialogStyles';
import { ErrorCode } from './ErrorCode';
import { ErrorReport } from './ErrorReport';
import { ErrorWithPressableURL } from './ErrorWithPressableURL';

/** Each text is a text key, or the text itself. */
interface DialogViewProps {
  title?: string;
  titleNumberOfLines?: number;
  titleTestId?: string;
  description?: string;
  subtitleTestId?: string;
  actionButtonTitle?: string;
  actionButtonOnPress?: () => void;
  actionButtonBordered?: boolean;
  actionPrimary?: boolean;
  actionButtonTestId?: string;
  cancelButtonTitle?: string;
  cancelButtonOnPress?: () => void;
  cancelButtonBordered?: boolean;
  cancelPrimary?: boolean;
  cancelButtonTestId?: string;
  /** Called by the hardware back button. By default, that does the same as the cancel button. */
  onBack?: () => void;
  errorCode?: string;
  errorToReport?: ApplicationErrorRecord;
  /** Added to the report of `errorToReport`. */
  contentData?: object;
  showTappableErrorURL?: boolean;
  hasCompactButtons?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<TextStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A dialog that covers the screen. It never closes itself: the caller must stop rendering it. */
export function DialogView(props: DialogViewProps) {
  const { title = '', description, errorCode, containerStyle, headerStyle, descriptionStyle, textStyle } = props;
  const { onBack = props.cancelButtonOnPress } = props;
  const dispatch = useDispatch();
  const testProps = useTestProps();
  const translate = useTranslate();
  const insets = useSafeAreaInsets();
  const { backgroundColor, bodyColor } = useSelector(selectDefaultPageStyle);
  const secondaryColor = hexColorToRGBA(bodyColor, 0.7);

  useEffect(() => {
    // The player must not change to full screen behind the dialog.
    dispatch(setBlockFullscreen());
    // The dialog can also disappear without a press on one of its buttons, for example when the connection is back.
    return () => void dispatch(setUnblockFullscreen());
  }, [dispatch]);

  const errorCodeLine = errorCode && `${translate(LANGUAGE_KEYS.ERR_CODE)} ${errorCode}`;
  const secondaryText = [styles.text, { color: secondaryColor }, descriptionStyle, textStyle];
  const buttons = <DialogButtons {...props} />;

  return (
    <DialogWindow onRequestClose={onBack}>
      {props.errorToReport && <ErrorReport error={props.errorToReport} contentData={props.contentData} />}
      <View
        role="alertdialog"
        aria-label={translate(title)}
        style={[
          styles.container,
          containerStyle,
          { backgroundColor, paddingTop: insets.top, paddingBottom: insets.bottom },
        ]}
      >
        <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
          <StyledText
            role="heading"
            category="title2"
            center
            numberOfLines={props.titleNumberOfLines}
            {...testProps(props.titleTestId)}
            style={[{ color: bodyColor }, headerStyle, textStyle]}
          >
            <LocalizedText textKey={title} />
          </StyledText>
          {description && (
            <StyledText category="body1" center {...testProps(props.subtitleTestId)} style={secondaryText}>
              <LocalizedText textKey={description} />
            </StyledText>
          )}
          {props.showTappableErrorURL && (
            <ErrorWithPressableURL
              textColor={secondaryColor}
              urlTextColor={bodyColor}
              descriptionStyle={[styles.text, descriptionStyle]}
              textStyle={textStyle}
            />
          )}
          {errorCodeLine && !isTablet && <ErrorCode text={errorCodeLine} style={[secondaryText, styles.centered]} />}
          {isTablet && buttons}
        </ScrollView>
        {!isTablet && buttons}
        {errorCodeLine && isTablet && <ErrorCode text={errorCodeLine} style={[styles.cornerErrorCode, textStyle]} />}
      </View>
    </DialogWindow>
  );
}

function DialogButtons({
  hasCompactButtons = false,
  textStyle,
  actionButtonBordered = false,
  actionPrimary = true,
  cancelButtonBordered = false,
  cancelPrimary = false,
  ...props
}: DialogViewProps) {
  const dispatch = useDispatch();
  const press = (handler: (() => void) | undefined) => () => {
    if (!handler) return;
    dispatch(setUnblockFullscreen());
    handler();
  };
  const mainButton = useRef<View>(null);
  useEffect(() => {
    // Moves the focus to the main button. Browsers first give it to the first element of the dialog, which is the link
    // to the help.
    const frame = requestAnimationFrame(() => mainButton.current?.focus());
    return () => cancelAnimationFrame(frame);
  }, []);
  const isCancelMain = cancelPrimary || !props.actionButtonTitle;
  const buttonStyle = (bordered: boolean) => [
    styles.button,
    hasCompactButtons && styles.compactButton,
    bordered && styles.borderedButton,
  ];
  return (
    <View style={[styles.buttons, hasCompactButtons && styles.compactButtons]}>
      {props.cancelButtonTitle && (
        <ActionButton
          ref={isCancelMain ? mainButton : undefined}
          title={props.cancelButtonTitle}
          onPress={press(props.cancelButtonOnPress)}
          primaryButton={cancelPrimary}
          borderOverwrite={buttonBorder}
          buttonStyle={buttonStyle(cancelButtonBordered)}
          buttonTextStyle={textStyle}
          testID={props.cancelButtonTestId}
        />
      )}
      {props.actionButtonTitle && (
        <ActionButton
          ref={isCancelMain ? undefined : mainButton}
          title={props.actionButtonTitle}
          onPress={press(props.actionButtonOnPress)}
          primaryButton={actionPrimary}
          borderOverwrite={buttonBorder}
          buttonStyle={buttonStyle(actionButtonBordered)}
          buttonTextStyle={textStyle}
          testID={props.actionButtonTestId}
        />
      )}
    </View>
  );
}
