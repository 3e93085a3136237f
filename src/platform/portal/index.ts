/** Moves views to another place on the screen without mounting them anew, so that a video in them keeps playing. */
export { Portal, PortalHost, PortalProvider } from 'react-native-teleport';
