import type { CelebrationEntry } from '@/features/approvals/types';

export interface WishPopupProps {
  isVisible: boolean;
  /** Takes the birthdays and anniversaries of today, once they are loaded. */
  setBWList: (celebrations: CelebrationEntry[]) => void;
  onPopupClose: () => void;
}

export function WishPopup(_props: WishPopupProps) {
  return null;
}
