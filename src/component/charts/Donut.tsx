import { late } from '../basic/late';
import type { DonutProps } from './DonutContent';

/** A ring of parts with their numbers. */
export const Donut = late<DonutProps>(async () => (await import('./DonutContent')).DonutContent);
