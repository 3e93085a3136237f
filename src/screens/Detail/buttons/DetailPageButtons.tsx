/*
 * Draws the buttons under an item's title. The component gathers the viewer's state, the channel
 * and the current time, lets buttonsFor choose the buttons and their order, drops those that have
 * no press handler, and turns each remaining kind into an element. Playback presses go to the
 * handlers of one hook, which also holds the flag that swaps the buttons for the availability
 * dialog. Purchases and retries go up to the parent through props, and the parent answers with new
 * offers or ownership.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ActionButton } from 'src/components/buttons/ActionButton';
import { DialogView } from 'src/components/dialogs/DialogView';
import { errorDialogProps } from 'src/components/dialogs/errorDialogProps';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { useLogIn } from 'src/components/login/useLogIn';
import { useDetailPageButtonPressCallbacks } from 'src/components/playback/useDetailPageButtonPressCallbacks';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { heightPercentageToDP, isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import type { PurchaseOffer } from 'src/services/content/getPurchaseAssetObj';
import type { ContentMetadata, SeriesDetails } from 'src/services/content/types';
import { useIsOnAir } from 'src/services/content/useIsOnAir';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { selectChannelById } from 'src/store/stripe/selectors';
import { selectIfUserIsGuest } from 'src/store/user/selectors';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { buttonsFor, type DetailButton } from './buttonsFor';
import { offerLabel, watchLabel } from './buttonTexts';
import { PartnerAppButton } from './PartnerAppButton';
import { ProgressActionButton } from './ProgressActionButton';

interface DetailPageButtonsProps {
  item: ContentMetadata;
  loggedIn: boolean;
  textStyle?: StyleProp<TextStyle>;
  handleShowLoginDialog: (isShown: boolean) => void;
  /** The attributes of the item in error reports. */
  contentData?: object;
  prevScreen?: string;
  stripeTitle?: string;
  /**
   * The saved position in seconds, the share of the item that has been watched, and whether it was watched to its end.
   */
  bookmark: readonly [position: number, share: number, isFinished: boolean];
  isSeriesOrEpisodes: boolean;
  seasonsData?: SeriesDetails;
  /**
   * ItemActions passes its isBlocked here, so this is true for the age limit as well as for a
   * blackout.
   */
  blackedOut: boolean;
  isAssetPurchased: boolean;
  /**
   * Undefined and empty differ for an item that isn't owned: undefined means the offers are
   * unknown and gives a retry button, while an empty list gives no button at all.
   */
  offersData?: readonly PurchaseOffer[];
  isOffersFetching: boolean;
  onRetry: () => void;
  onPurchasePress: (offer: PurchaseOffer, isRent: boolean) => void;
}

/** The buttons to watch, rent or buy the page's item, or to sign in first. */
export function DetailPageButtons(props: DetailPageButtonsProps) {
  const { item, textStyle, bookmark, isSeriesOrEpisodes } = props;
  const [position, watchProgress, isFinished] = bookmark;
  // Renders the buttons again when a programme begins or ends, because that changes how it can be watched.
  useIsOnAir(item);
  const logIn = useLogIn();
  const isGuest = useSelector(selectIfUserIsGuest);
  // An item without a channel_id is looked up by its own id, so that an item which is itself a
  // channel can be found too.
  const channel = useSelector(selectChannelById(item.channel_id || item.id));
  // The handlers get only the position in seconds. The watched share and the finished flag are
  // used below, for the bar and the label of the watch button.
  const press = useDetailPageButtonPressCallbacks({
    item,
    prevScreen: props.prevScreen,
    stripeTitle: props.stripeTitle,
    bookmark: position,
    handleShowLoginDialog: props.handleShowLoginDialog,
    contentData: props.contentData,
    seasonsData: props.seasonsData,
  });
  // If the item is above the viewer's age limit, the handlers are undefined. A button without a handler is left out.
  const handlers = {
    watch: press.handleWatchPress,
    trailer: press.handleTrailerPress,
    partnerApp: press.on3rdPartySeriesPress,
  };
  // The time is read during rendering, so the list is only as current as the last render. The
  // filter looks only at kinds that are keys of handlers: 'trailer' is dropped if its handler is
  // undefined, whereas 'offer' or 'retry' is not in handlers and stays.
  const buttons = buttonsFor(
    item,
    {
      isLoggedIn: props.loggedIn,
      isGuest,
      isBlocked: props.blackedOut,
      isOwned: props.isAssetPurchased,
      offers: props.offersData,
      isOffersFetching: props.isOffersFetching,
      isOutsideOfAvailabilityWindow: press.isOutsideOfAvailabilityWindow,
      isSeriesPage: isSeriesOrEpisodes,
    },
    channel,
    Date.now(),
  ).filter(({ kind }) => !(kind in handlers) || handlers[kind as keyof typeof handlers]);

  // The switch on kind narrows the union, so fields such as offer or hasWatchedBar can be read
  // only in their own case. A new kind in buttonsFor needs a case here, or nothing is drawn for
  // it.
  function renderButton(button: DetailButton) {
    switch (button.kind) {
      case 'logIn':
        return (
          <ActionButton
            primaryButton
            borderOverwrite="transparent"
            title={UI_TEXT_KEYS.LOGIN}
            onPress={logIn}
            testID={KEYS.LOGIN_BUTTON}
            buttonStyle={styles.button}
            buttonTextStyle={textStyle}
          />
        );
      // The circle's box has the height of a button and its minimum width, so it fills the place
      // that a button takes later.
      case 'loading':
        return <LoadingCircle size={BUTTON_HEIGHT} style={styles.loading} />;
      // The flag belongs to the press hook. The OK button clears it, and the next render then gets
      // the usual buttons from buttonsFor.
      case 'unavailable':
        return (
          <DialogView
            {...errorDialogProps(APPLICATION_ERRORS.AM01)}
            contentData={press.contentData}
            showTappableErrorURL
            actionButtonTitle={UI_TEXT_KEYS.OK_BUTTON}
            actionButtonOnPress={() => press.setIsOutsideOfAvailabilityWindow(false)}
          />
        );
      case 'retry':
        return (
          <ActionButton
            title={SHARED_TEXT_KEYS.BUTTON_RETRY}
            onPress={props.onRetry}
            buttonStyle={styles.button}
            buttonTextStyle={textStyle}
          />
        );
      // The label is a finished text with its price filled in, not a text key, so the button must
      // not translate it again.
      case 'offer':
        return (
          <ActionButton
            primaryButton={button.isPrimary}
            borderOverwrite={button.isPrimary ? 'transparent' : undefined}
            isLocalized={false}
            title={offerLabel(button.offer, button.isRent)}
            onPress={() => props.onPurchasePress(button.offer, button.isRent)}
            testID={button.isRent ? KEYS.RENT_BUTTON : KEYS.BUY_BUTTON}
            buttonStyle={[styles.button, styles.offer]}
            buttonTextStyle={textStyle}
          />
        );
      case 'partnerApp':
        return <PartnerAppButton item={item} isPrimary={button.isPrimary} onPress={handlers.partnerApp} />;
      case 'trailer':
        return (
          <ActionButton
            primaryButton
            borderOverwrite="transparent"
            title={UI_TEXT_KEYS.TRAILER}
            onPress={handlers.trailer}
            testID={KEYS.WATCH_TRAILER_BUTTON}
            buttonStyle={styles.button}
            buttonTextStyle={textStyle}
          />
        );
      // The two bars have separate sources: liveItem gives the share that has been broadcast, and
      // bookmark the share that the user has watched. A bookmark of 0 draws no bar, which is how
      // series pages leave it out.
      case 'watch':
        return (
          <ProgressActionButton
            textKey={watchLabel(item, position, isFinished)}
            liveItem={button.isLive ? item : undefined}
            bookmark={button.hasWatchedBar ? watchProgress : 0}
            minWidth={buttonWidth}
            onPress={handlers.watch}
            testID={KEYS.WATCH_BUTTON}
            textStyle={textStyle}
          />
        );
    }
  }

  // Without this, an empty list would still take up the top margin and, on phones, the height
  // reserved for offers.
  if (buttons.length === 0) return null;
  // Several offers can appear together, so their ids serve as keys. The other kinds occur at most
  // once in a list, so the kind itself is unique.
  return (
    <View style={[styles.buttons, props.loggedIn && !props.isAssetPurchased && styles.offers]}>
      {buttons.map((button) => (
        <View key={button.kind === 'offer' ? button.offer.offerId : button.kind}>{renderButton(button)}</View>
      ))}
    </View>
  );
}

/**
 * The component above uses constants declared from here on. That works because it reads them when
 * it renders, after the whole module has been evaluated.
 */
const KEYS = APPIUM_KEYS.DETAIL;

/**
 * The reserved space for offers is computed from these two: 2 * 40 + 12 = 92. ProgressActionButton
 * sets its own height of 40, so the two heights must change together.
 */
const BUTTON_HEIGHT = 40;
const GAP = 12;
/**
 * The buttons use this as a minimum width, so a longer label can still widen them.
 */
export const buttonWidth = widthPercentageToDP(328, 120);

const styles = StyleSheet.create({
  buttons: isTablet
    ? { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, marginTop: heightPercentageToDP(24) }
    : { alignItems: 'center', gap: GAP, marginTop: heightPercentageToDP(24) },
  // On phones the heart is below the offers. Their space is reserved before they have loaded: if the heart moved when
  // they appear, a press on it could hit an offer.
  offers: isTablet ? {} : { minHeight: 2 * BUTTON_HEIGHT + GAP, justifyContent: 'center' },
  button: { width: 'auto', minWidth: buttonWidth, marginTop: 0, paddingHorizontal: 16, borderWidth: 1.5 },
  offer: isTablet ? { maxWidth: widthPercentageToDP(228) } : {},
  loading: { width: buttonWidth, height: BUTTON_HEIGHT },
});
