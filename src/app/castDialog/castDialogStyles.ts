import { StyleSheet } from 'react-native';
import { Fonts } from 'src/components/text/fonts';
import { blackTransparent, COLOR, whiteTransparent } from 'src/config/colors';

const { bold, regular } = Fonts.main;

export const castDialogStyles = StyleSheet.create({
  container: { flex: 1, justifyContent: 'flex-end', alignItems: 'center' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: blackTransparent(0.7) },
  panel: { width: '100%', maxHeight: '95%', padding: 16, backgroundColor: COLOR.CYAN_BLUE },
  lyingPanel: { width: 480, maxHeight: '100%' },
  titleRow: { flexDirection: 'row', alignItems: 'center', marginBottom: 12 },
  title: { flex: 1, fontSize: 16, fontFamily: bold },
  deviceName: { fontFamily: bold },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8 },
  rowText: { flex: 1, fontSize: 16, fontFamily: regular },
  text: { fontSize: 16, fontFamily: regular, marginBottom: 12 },
  volumeSlider: { flex: 1, marginHorizontal: 12 },
  separator: { height: 1, backgroundColor: whiteTransparent(0.1), marginVertical: 12 },
  action: { fontSize: 16, fontFamily: bold, paddingVertical: 8, textAlign: 'center' },
});
