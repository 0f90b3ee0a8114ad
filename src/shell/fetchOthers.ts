/** On the page this comes while the first screen is looked at, which so never waits for it. Phones have it at once. */
export const fetchOthers = () => import('./others');
