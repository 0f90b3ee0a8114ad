import './siteData.web';
import './gonePieces.web';
import './leaving.web';
import './keysAndMouse.web';

import { maybeCompleteAuthSession } from 'expo-web-browser';
import { enableScreens } from 'react-native-screens';

// The window in which the user has signed in elsewhere hands the answer back and closes.
maybeCompleteAuthSession();

// Keyboards and screen readers then skip the screens of the tabs that are not shown.
enableScreens(true);
