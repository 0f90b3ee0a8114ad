import './src/platform/start';
import './src/shell/openRoute';
import './src/shell/background';

import { registerRootComponent } from 'expo';

import { App } from './src/shell/App';

registerRootComponent(App);
