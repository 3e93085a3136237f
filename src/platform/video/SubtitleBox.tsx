import type { Ref } from 'react';
import type { VideoTextStyle } from './types';

interface SubtitleBoxProps {
  ref: Ref<HTMLDivElement>;
  /** The picture's width divided by its height. */
  aspectRatio: number;
  style?: VideoTextStyle;
}

/**
 * The box in which the streaming library writes subtitles. It ends at the lower edge of the picture, not of the element
 * around it. `paddingBottom` keeps it above anything that covers that edge.
 */
export function SubtitleBox({ ref, aspectRatio, style: { paddingBottom = 0, opacity } = {} }: SubtitleBoxProps) {
  const bottom = `max(${paddingBottom}px, (100cqh - min(100cqh, 100cqw / ${aspectRatio})) / 2 + 2cqmin)`;
  return (
    <div style={{ position: 'absolute', inset: 0, containerType: 'size', pointerEvents: 'none', opacity }}>
      <div
        ref={ref}
        style={{
          position: 'absolute',
          inset: `0 4% ${bottom}`,
          display: 'flex',
          flexDirection: 'column',
          justifyContent: 'flex-end',
          fontSize: 'max(15px, 4cqmin)',
          lineHeight: 1.4,
          color: 'white',
        }}
      />
    </div>
  );
}
