import { node } from './kit';

// Nobody has applied yet.
node.get('recruitment/getShortListCounts', () => []);
