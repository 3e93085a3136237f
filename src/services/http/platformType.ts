import { isIos } from 'src/platform/os';

export const platformType = () => (isIos() ? 'IOS' : 'ANDROID');
