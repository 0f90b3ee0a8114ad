export { screenOf as topScreenOf } from './screens';
