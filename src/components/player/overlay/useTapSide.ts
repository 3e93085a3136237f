import { useRef } from 'react';
import { Dimensions, type LayoutChangeEvent, type View } from 'react-native';
import type { Side } from './overlayMachine';

/** On which half of the picture a tap fell. The player may be a small one beside something else. */
export function useTapSide() {
  const surface = useRef<View>(null);
  const place = useRef({ left: 0, width: Dimensions.get('window').width });

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    place.current.width = nativeEvent.layout.width;
    surface.current?.measureInWindow((left) => {
      place.current.left = left;
    });
  };
  const sideOf = (windowX: number): Side => {
    const { left, width } = place.current;
    return windowX - left < width / 2 ? 'left' : 'right';
  };
  return { surface, onLayout, sideOf };
}
