import { useEffect } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { AirPlayIcon, ReceiverIcon, SpeakerIcon } from 'src/components/images/icons';
import { InfoIcon } from 'src/components/player/playerIcons';
import { Slider } from 'src/components/player/slider/Slider';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { hexColorToRGBA } from 'src/config/colors';
import { airPlay } from 'src/platform/airPlay';
import type { CastDevice } from 'src/platform/cast/types';
import { isAndroid, isIos } from 'src/platform/os';
import { useTranslate } from 'src/services/locale/useTranslate';
import { CAST_TEXT_KEYS } from 'src/translations/keys/castTextKeys';
import { CloseButton, DisconnectButton, IconRow, TitleRow } from './CastDialogParts';
import type { CastDialogContent } from './castDialogContent';
import { castDialogStyles as styles } from './castDialogStyles';

interface CastDialogViewsProps {
  content?: CastDialogContent;
  /** In the form "#rrggbb". */
  color: string;
  devices: readonly CastDevice[];
  receiverName?: string;
  mediaTitle?: string;
  /** From 0 to 1. */
  volume: number;
  onVolume: (volume: number) => void;
  onConnect: (deviceId: string) => void;
  onOpenMedia: () => void;
  onDisconnect: () => void;
  onClose: () => void;
}

export function CastDialogViews(props: CastDialogViewsProps) {
  switch (props.content) {
    case 'deviceList':
    case 'noDevices':
      return <DeviceList {...props} />;
    case 'connecting':
      return (
        <>
          <TitleRow color={props.color} onClose={props.onClose}>
            <LocalizedText textKey={CAST_TEXT_KEYS.CAST_DAILOG_RECEIVER_IS_CONNECTING_HINT} />
          </TitleRow>
          <DisconnectButton
            textKey={CAST_TEXT_KEYS.DISCONNECT_BUTTON}
            color={props.color}
            onPress={props.onDisconnect}
          />
        </>
      );
    case 'ready':
      return <Ready {...props} />;
    case 'casting':
      return <Casting {...props} />;
    default:
      return null;
  }
}

function DeviceList({ content, color, devices, onConnect, onClose }: CastDialogViewsProps) {
  return (
    <>
      <TitleRow color={color} onClose={onClose}>
        <LocalizedText textKey={CAST_TEXT_KEYS.CAST_DIALOG_NOT_CONNECTED_TITLE} />
      </TitleRow>
      <ScrollView>
        {isIos() && airPlay.isAvailable && <AirPlayRow color={color} onClose={onClose} />}
        {content === 'noDevices' && (
          <IconRow Svg={InfoIcon} color={color} text={CAST_TEXT_KEYS.CAST_DIALOG_NO_DEVICES_FOUND}>
            {isAndroid() && <CloseButton color={color} onPress={onClose} />}
          </IconRow>
        )}
        {content === 'deviceList' && devices.length === 0 && (
          <IconRow Svg={InfoIcon} color={color} text={CAST_TEXT_KEYS.CAST_DIALOG_SEARCHING_DEVICES} />
        )}
        {devices.map(({ deviceId, friendlyName }) => (
          <IconRow
            key={deviceId}
            Svg={ReceiverIcon}
            color={color}
            text={friendlyName}
            onPress={() => onConnect(deviceId)}
          />
        ))}
      </ScrollView>
    </>
  );
}

/** How long the panel takes to close. The system's AirPlay picker can't open before that. */
const PANEL_GONE_MS = 500;

function AirPlayRow({ color, onClose }: Pick<CastDialogViewsProps, 'color' | 'onClose'>) {
  const openPicker = () => {
    onClose();
    setTimeout(airPlay.showRoutePicker, PANEL_GONE_MS);
  };
  return (
    <>
      <IconRow Svg={AirPlayIcon} color={color} text={CAST_TEXT_KEYS.AIRPLAY} onPress={openPicker} />
      <View style={styles.separator} />
    </>
  );
}

const ConnectedTo = ({ receiverName }: Pick<CastDialogViewsProps, 'receiverName'>) => (
  <>
    <LocalizedText textKey={CAST_TEXT_KEYS.CAST_DIALOG_CONECTED_NOT_CASTING_CONNECTED_TO_HINT} appendText=" " />
    <Text style={styles.deviceName}>{receiverName}</Text>
  </>
);

function Ready({ color, receiverName, onDisconnect, onClose }: CastDialogViewsProps) {
  const dimmed = hexColorToRGBA(color, 0.7);
  return (
    <>
      <TitleRow color={dimmed} onClose={onClose}>
        <ConnectedTo receiverName={receiverName} />
      </TitleRow>
      <LocalizedText
        textKey={CAST_TEXT_KEYS.CAST_DIALOG_CONECTED_NOT_CASTING_TITLE}
        style={[styles.text, styles.deviceName, { color }]}
      />
      <LocalizedText
        textKey={CAST_TEXT_KEYS.CAST_DIALOG_CONECTED_NOT_CASTING_BODY}
        style={[styles.text, { color: dimmed }]}
      />
      <DisconnectButton textKey={CAST_TEXT_KEYS.DISCONNECT_BUTTON} color={dimmed} onPress={onDisconnect} />
    </>
  );
}

const VOLUME_STEPS = 20;

function Casting(props: CastDialogViewsProps) {
  const { color, receiverName, mediaTitle, volume, onVolume, onOpenMedia, onDisconnect, onClose } = props;
  const translate = useTranslate();
  const shownVolume = useSharedValue(volume);
  useEffect(() => {
    shownVolume.value = volume;
  }, [shownVolume, volume]);
  return (
    <>
      <TitleRow color={color} onPress={onOpenMedia} onClose={onClose}>
        <ConnectedTo receiverName={receiverName} />
      </TitleRow>
      <Pressable role="button" onPress={onOpenMedia}>
        <Text style={[styles.text, { color }]}>{mediaTitle}</Text>
      </Pressable>
      <View style={styles.row}>
        <SpeakerIcon width={24} height={24} fill={color} />
        <Slider
          style={styles.volumeSlider}
          min={0}
          max={1}
          step={1 / VOLUME_STEPS}
          animatedValue={shownVolume}
          thumbTintColor={color}
          lowerTrackColor={color}
          onConfirm={(value) => onVolume(Math.round(value * VOLUME_STEPS) / VOLUME_STEPS)}
          name={translate('SCREEN_PLAYER_VOLUME_BUTTON')}
          testID="cast_volume"
        />
      </View>
      <DisconnectButton textKey={CAST_TEXT_KEYS.STOP_CASTING_BUTTON} color={color} onPress={onDisconnect} />
    </>
  );
}
