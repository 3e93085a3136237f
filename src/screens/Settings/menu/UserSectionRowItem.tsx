import { ScrollView, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { selectAppConfigProfiles } from 'src/store/config/selectors';
import { changeProfile } from 'src/store/user/actions';
import { selectUserProfile } from 'src/store/user/selectors';
import type { LegacyProfile } from 'src/store/user/types';
import { ProfileRowItem } from './ProfileRowItem';

/**
 * Switches between the profiles in the configuration, not those of the account. The settings menu doesn't show it
 * today, because none of its rows has the type `SWITCH_USER`.
 */
export function UserSectionRowItem() {
  const dispatch = useDispatch();
  const profiles = useSelector(selectAppConfigProfiles) as readonly LegacyProfile[];
  const current = useSelector(selectUserProfile);
  if (!current) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {profiles.map((profile) => (
        <ProfileRowItem
          key={profile.name}
          name={profile.name}
          image={profile.avatar_url}
          selected={profile.name === current.name}
          onPress={() => dispatch(changeProfile(profile))}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { gap: 16, marginBottom: 24 },
});
