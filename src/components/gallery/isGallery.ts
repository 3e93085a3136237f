import type { AppModuleConfig } from 'src/config/types';

export const isGallery = ({ type }: Pick<AppModuleConfig, 'type'>) => type === 'GALLERY';
