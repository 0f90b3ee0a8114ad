/** One choice from a short list, with its heading above it. */
export { AnchoredDropdown as LabeledDropdown } from '@/controls/dropdown/AnchoredDropdown';
