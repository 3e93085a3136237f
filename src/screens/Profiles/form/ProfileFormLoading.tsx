import { SafeAreaView } from 'react-native-safe-area-context';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { commonStyles } from 'src/components/theme/commonStyles';

/** Takes the form's place during a request, so that none can be started beside it. */
export function ProfileFormLoading({ backgroundColor }: { backgroundColor?: string }) {
  return (
    <SafeAreaView style={[commonStyles.flex, commonStyles.centerItems, { backgroundColor }]}>
      <LoadingCircle />
    </SafeAreaView>
  );
}
