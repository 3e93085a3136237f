import { View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

type Edge = 'top' | 'bottom' | 'left' | 'right';

interface SafeAreaViewProps extends ViewProps {
  edges?: readonly Edge[];
  mode?: 'padding' | 'margin';
}

const sides = { top: 'Top', bottom: 'Bottom', left: 'Left', right: 'Right' } as const;

/** Keeps the listed edges clear of notches and system bars. The caller's style can override each inset. */
export function SafeAreaView({ edges = [], mode = 'padding', style, ...viewProps }: SafeAreaViewProps) {
  const insets = useSafeAreaInsets();
  const spacing = Object.fromEntries(edges.map((edge) => [`${mode}${sides[edge]}`, insets[edge]]));
  return <View {...viewProps} style={[spacing, style]} />;
}
