import type { ReactNode } from 'react';
import { StyleSheet, View, type ImageSourcePropType, type StyleProp, type TextStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import type { IconName } from '@/images/icons';

import { IconButton } from '../basic/IconButton';
import { iconLabel } from '../basic/iconLabel';
import { Text } from '../basic/Text';

/** What all headers have in common: the title and the button at the right. */
export interface HeaderBase {
  header_title?: string;
  /** Only the title, centred, and nothing to press. */
  only_title?: boolean;
  headerTitleStyle?: StyleProp<TextStyle>;
  /** A second, smaller text right after the title. */
  headerTitleExtension?: string;
  headerTitleExtensionStyle?: StyleProp<TextStyle>;
  /** The button at the right shows the picture or else the icon; without both there is none. */
  rightImage?: ImageSourcePropType | null;
  rightIcon?: IconName | null;
  rightIconSize?: number;
  rightIconColor?: string;
  /** What a screen reader says for the button at the right; an icon has a name of its own. */
  rightLabel?: string;
}

interface HeaderRowProps extends HeaderBase {
  left: ReactNode;
  /** Stands before the button at the right. */
  bell?: ReactNode;
  onPressRightButton?: () => void;
}

/** The white row at the top of a screen. Both sides take the same width, so that the title stands in the middle. */
export function HeaderRow({ only_title, left, bell, ...rest }: HeaderRowProps) {
  const hasRightButton = !!(rest.rightImage || rest.rightIcon);
  const places = bell && hasRightButton ? 2 : 1;
  const side = [styles.side, { width: AppConstants.ScaledWidth[44] * places }];
  if (only_title) {
    return (
      <View style={styles.row}>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {rest.header_title}
        </Text>
      </View>
    );
  }
  return (
    <View style={[styles.row, !!rest.headerTitleExtension && styles.high]}>
      <View style={side}>{left}</View>
      <View style={[styles.titles, !!rest.headerTitleExtension && styles.extended]}>
        {!!rest.header_title && (
          <Text
            role="heading"
            numberOfLines={rest.headerTitleExtension ? 2 : 1}
            style={[styles.title, rest.headerTitleStyle]}
          >
            {rest.header_title}
          </Text>
        )}
        {!!rest.headerTitleExtension && (
          <Text numberOfLines={1} style={[styles.title, styles.extension, rest.headerTitleExtensionStyle]}>
            {rest.headerTitleExtension}
          </Text>
        )}
      </View>
      <View style={[side, styles.right]}>
        {bell}
        {hasRightButton && (
          <IconButton
            label={rest.rightLabel ?? (rest.rightIcon ? iconLabel(rest.rightIcon) : 'More')}
            image={rest.rightImage}
            icon={rest.rightIcon}
            size={rest.rightIconSize}
            color={rest.rightIconColor ?? (rest.rightImage ? undefined : AppConstants.buttonColor)}
            onPress={rest.onPressRightButton}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: AppConstants.ScaledHeight[44],
    paddingHorizontal: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppConstants.whiteColor,
  },
  /** A long title with an extension takes up to three lines. */
  high: { height: 'auto', minHeight: AppConstants.ScaledHeight[44], paddingVertical: 4 },
  side: { flexDirection: 'row' },
  right: { justifyContent: 'flex-end' },
  titles: { flex: 1, flexDirection: 'row', alignItems: 'baseline', justifyContent: 'center' },
  title: {
    flexShrink: 1,
    maxWidth: '100%',
    textAlign: 'center',
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.titleSize,
    lineHeight: AppConstants.ScaledPixel[20],
  },
  /** Beside a long title there may be no room for the extension: then it stands below. */
  extended: { flexWrap: 'wrap' },
  extension: { marginLeft: 4, fontSize: AppConstants.infoSize },
});
