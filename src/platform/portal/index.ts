/** Moves views to another place of the screen without creating them anew, so that a video in them goes on. */
export { Portal, PortalHost, PortalProvider } from 'react-native-teleport';
