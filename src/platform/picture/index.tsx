export { Image, type ImageProps, type ImageStyle } from 'expo-image';
