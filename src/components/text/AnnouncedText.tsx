import type { ComponentProps } from 'react';
import { useAnnouncement } from 'src/platform/accessibility';
import { useTranslate } from 'src/services/locale/useTranslate';
import { LocalizedText } from './LocalizedText';

interface AnnouncedTextProps extends ComponentProps<typeof LocalizedText<string>> {
  role?: 'alert' | 'status';
}

/** A text that a screen reader reads aloud as soon as it appears. */
export function AnnouncedText({ role, ...text }: AnnouncedTextProps) {
  return <LocalizedText {...text} {...useAnnouncement(useTranslate()(text.textKey), role)} />;
}
