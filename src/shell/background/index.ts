/* The second entry to the app: what the device may start it for without a screen. */
import './database';
import './fences';
import './notices';
import './tracking';
