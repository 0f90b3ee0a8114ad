import './siteData.web';
import './gonePieces.web';
import './leaving.web';
import './keysAndMouse.web';
import './lostFocus.web';

import { maybeCompleteAuthSession } from 'expo-web-browser';
import { enableScreens } from 'react-native-screens';

// The window in which the user has signed in elsewhere hands the answer back and closes.
try {
  maybeCompleteAuthSession();
} catch {
  // The page that has opened it is gone, as phones end pages: here, one can sign in as well.
}

// Keyboards and screen readers then skip the screens of the tabs that are not shown.
enableScreens(true);
