import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { dropTaken } from '@/core/drafts';
import { look } from '@/core/look';
import { onConnected } from '@/platform/network';

import { Button } from '../basic/Button';
import { Picture } from '../basic/Picture';
import { Text } from '../basic/Text';

interface ErrorBoundaryProps {
  children: ReactNode;
  /** Without it there is only "Try again". */
  goHome?: () => void;
  /** For a part of a screen: words and button without the picture. */
  small?: boolean;
}

/** Shows a message in place of what could not be drawn. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { failed: boolean }> {
  state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  stop?: () => void;
  tryAgain = () => this.setState({ failed: false });

  /** A part of the page whose code could not be fetched is there once the network is back. */
  follow = () => {
    this.stop?.();
    this.stop = this.state.failed ? onConnected(this.tryAgain) : undefined;
  };
  componentDidMount = this.follow;
  componentDidUpdate = this.follow;
  componentDidCatch = () => void (dropTaken() && this.tryAgain());
  componentWillUnmount = () => this.stop?.();

  render() {
    const { children, goHome, small } = this.props;
    if (!this.state.failed) return children;
    return (
      <View style={[styles.screen, small && styles.part]}>
        <View style={[styles.middle, small && styles.part]}>
          {!small && (
            <Picture
              source={require('@/images/something-went-wrong.png')}
              width={192}
              height={149}
              style={styles.picture}
            />
          )}
          <Text role="alert" style={[styles.title, small && styles.smallTitle]}>
            Something went wrong.
          </Text>
          <Text style={styles.text}>Please try again.</Text>
        </View>
        <Button button_title="Try again" kind={small ? 'outline' : 'filled'} small={small} onPress={this.tryAgain} />
        {goHome && <Button button_title="Back to Home" kind="plain" small onPress={goHome} />}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, padding: 20, gap: 8, backgroundColor: AppConstants.whiteColor },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, paddingBottom: 112 },
  part: { flexGrow: 0, flexShrink: 0, flexBasis: 'auto', paddingBottom: 0 },
  picture: { marginBottom: 40 },
  title: { fontFamily: AppConstants.boldFont, fontSize: AppConstants.headerSize, lineHeight: 28 },
  smallTitle: { fontSize: AppConstants.titleSize, lineHeight: 24 },
  text: { fontSize: AppConstants.inputSize, color: look.secondaryText },
});
