import { useLayoutEffect, useRef } from 'react';
import { Text } from 'react-native';
import type { FittedTextProps } from './types';

export function FittedText({ minimumFontScale, ...text }: FittedTextProps) {
  const line = useRef<Text>(null);
  const { children } = text;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another text has another width.
  useLayoutEffect(() => {
    const element = line.current as unknown as HTMLElement;
    const fit = () => {
      element.style.fontSize = '';
      const room = element.getBoundingClientRect().width;
      if (element.scrollWidth <= Math.ceil(room)) return;
      const scale = Math.max(room / (element.scrollWidth + 1), minimumFontScale);
      element.style.fontSize = `${Number.parseFloat(getComputedStyle(element).fontSize) * scale}px`;
    };
    const observer = new ResizeObserver(fit);
    observer.observe(element);
    // The page is observed, too, because a wider window may have room for larger letters. Observing the text alone
    // isn't enough: a shrunk text keeps its width when the window gets wider.
    observer.observe(document.body);
    return () => observer.disconnect();
  }, [children, minimumFontScale]);
  return <Text {...text} ref={line} numberOfLines={1} />;
}
