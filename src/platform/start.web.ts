import './gonePieces.web';
import './leaving.web';

import { maybeCompleteAuthSession } from 'expo-web-browser';
import { enableScreens } from 'react-native-screens';

// The window in which the user has signed in elsewhere hands the answer back and closes.
maybeCompleteAuthSession();

/** The space bar presses only buttons by itself. */
const alsoPressed = ['checkbox', 'radio', 'switch', 'tab'];
document.addEventListener('keydown', (event) => {
  const target = event.target as HTMLElement;
  if (event.key !== ' ' || !alsoPressed.includes(target.getAttribute('role') ?? '')) return;
  event.preventDefault(); // it would scroll the screen
  if (!event.repeat) target.click();
});

// Keyboards and screen readers then skip the screens of the tabs that are not shown.
enableScreens(true);
