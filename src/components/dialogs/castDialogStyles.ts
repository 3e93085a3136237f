import { Dimensions, StyleSheet } from 'react-native';
import { COLOR, whiteTransparent } from 'src/config/colors';

const { width, height } = Dimensions.get('window');

const panelSize =
  width > height ? { width: 480, maxHeight: height } : ({ width: '100%', maxHeight: height * 0.95 } as const);

export const castDialogStyles = StyleSheet.create({
  modal: { flex: 1, justifyContent: 'flex-end', alignItems: 'center', marginHorizontal: 0, marginBottom: 0 },
  panel: { ...panelSize, backgroundColor: COLOR.CYAN_BLUE },
  headerTitle: { fontSize: 16, fontWeight: '700', color: COLOR.WHITE },
  contents: { padding: 16 },
  deviceRow: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8 },
  deviceName: { fontSize: 16, color: COLOR.WHITE, marginLeft: 8 },
  connectedTitle: { fontSize: 16, fontWeight: 'bold', color: whiteTransparent(0.9), marginBottom: 20 },
  hint: { fontSize: 14, color: whiteTransparent(0.7) },
  largeHint: { fontSize: 16, color: whiteTransparent(0.7) },
  volumeRow: { flexDirection: 'row', alignItems: 'center' },
  volumeIcon: { marginRight: 16 },
  volumeSlider: { flex: 1 },
  separator: { height: 1, backgroundColor: whiteTransparent(0.1), marginVertical: 20 },
  airPlayDivider: { height: 1, backgroundColor: COLOR.WHITE_OVERLAY(0.2) },
});
