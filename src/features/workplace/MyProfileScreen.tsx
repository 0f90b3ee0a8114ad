import { ScrollView, StyleSheet, View } from 'react-native';

import { EmployeePhoto } from '@/component/basic/EmployeePhoto';
import { Picture } from '@/component/basic/Picture';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import { EmptyList } from '@/component/list/EmptyList';
import { DetailColumns } from '@/component/request/DetailColumns';
import { Screen } from '@/component/screen/Screen';
import { Sections } from '@/component/screen/Sections';
import { getBuLabel } from '@/core/access';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { whileBusy } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useStore } from '@/core/store';
import { useRecord } from '@/core/useRecord';

import { profileSections } from './profile';
import { GetPassportVisaDetails, GetProfile } from './services';

/** What the firm knows of the user. */
export function MyProfileScreen() {
  const user = useStore((state) => state.userInfo);
  const buLabel = useStore(getBuLabel);
  const config = useStore((state) => state.userConfig.ProfileScreen);
  const { record: profile, ...loading } = useRecord(() => whileBusy(() => GetProfile(0)));
  const { record: passport, ...passportLoading } = useRecord(() => whileBusy(() => GetPassportVisaDetails(0)), {
    isQuiet: true, // its section tells
  });

  const facts = { passport, designation: user?.Designation, buLabel, shows: config?.EmploymentDetails ?? {} };
  const sections = profileSections
    .filter(({ name }) => config?.AllowedOptions?.includes(name))
    .map(({ name, image, rows }) => ({
      key: name,
      title: name,
      left: <Picture source={image} size={AppConstants.ScaledPixel[24]} />,
      render: () => (
        <>
          {!!profile && <DetailColumns isLast items={rows({ ...facts, profile })} />}
          {name === 'Passport & Visa Details' && passportLoading.failure && <EmptyList list={passportLoading} />}
        </>
      ),
    }));

  return (
    <Screen header_title="My Profile">
      <ScrollView contentContainerStyle={styles.screen}>
        <View style={styles.person}>
          <Pressable
            role="button"
            aria-label="Show the photo"
            onPress={() => RootNavigation.navigate(Routes.UserImage, { empId: user?.EmployeeID, empName: user?.Name })}
            style={({ pressed }) => pressed && styles.pressed}
          >
            <EmployeePhoto employeeId={user?.EmployeeID} style={styles.photo} />
          </Pressable>
          <Text role="heading" style={styles.name}>
            {user?.Name}
          </Text>
          <Text kind="value" style={styles.designation}>
            {user?.Designation}
          </Text>
        </View>
        {loading.failure && !profile ? (
          <EmptyList list={loading} />
        ) : (
          <Sections isLow sections={sections} style={styles.sections} />
        )}
      </ScrollView>
    </Screen>
  );
}

const photo = AppConstants.ScaledPixel[96];

const styles = StyleSheet.create({
  screen: { flexGrow: 1 },
  person: { padding: 16, paddingTop: 8, alignItems: 'center', backgroundColor: AppConstants.whiteColor },
  photo: { width: photo, height: photo, borderRadius: photo / 2 },
  pressed: { opacity: 0.5 },
  name: {
    marginTop: 10,
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.buttonSize,
    lineHeight: AppConstants.ScaledPixel[24],
    textAlign: 'center',
  },
  designation: { color: look.secondaryText, textAlign: 'center' },
  sections: { gap: 10, padding: 16, paddingTop: 12 },
});
