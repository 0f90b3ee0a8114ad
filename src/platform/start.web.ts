import { maybeCompleteAuthSession } from 'expo-web-browser';

// The window in which the user has signed in elsewhere hands the answer back and closes.
maybeCompleteAuthSession();
