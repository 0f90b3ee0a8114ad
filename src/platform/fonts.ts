import { SourceSans3_400Regular } from '@expo-google-fonts/source-sans-3/400Regular';
import { SourceSans3_600SemiBold } from '@expo-google-fonts/source-sans-3/600SemiBold';
import { SourceSans3_700Bold } from '@expo-google-fonts/source-sans-3/700Bold';
import { loadAsync } from 'expo-font';

export interface FontNames {
  regular: string;
  medium: string;
  bold: string;
}

/** Makes the app's font known under the three names. */
export const loadFonts = (names: FontNames): Promise<void> =>
  loadAsync({
    [names.regular]: SourceSans3_400Regular,
    [names.medium]: SourceSans3_600SemiBold,
    [names.bold]: SourceSans3_700Bold,
  });
