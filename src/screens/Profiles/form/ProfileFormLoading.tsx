import { SafeAreaView } from 'react-native-safe-area-context';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { commonStyles } from 'src/components/theme/commonStyles';

/** Shown instead of the form during a request, so that the user can't start another request. */
export function ProfileFormLoading({ backgroundColor }: { backgroundColor?: string }) {
  return (
    <SafeAreaView style={[commonStyles.flex, commonStyles.centerItems, { backgroundColor }]}>
      <LoadingCircle />
    </SafeAreaView>
  );
}
