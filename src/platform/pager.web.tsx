import { Children, useLayoutEffect, useRef, type CSSProperties } from 'react';

import type { PagerProps } from './pager';

export function Pager({ page, beside, canSwipe, onMove, children }: PagerProps) {
  const frame = useRef<HTMLDivElement>(null);
  const arrowAt = useRef(-Infinity);
  useLayoutEffect(() => {
    const element = frame.current!;
    // Tells the width at first, when the window changes, and when a screen that was hidden is shown again.
    const observer = new ResizeObserver(() => {
      if (Math.round(positionOf(element)) !== page) element.scrollLeft = page * element.clientWidth;
    });
    observer.observe(element);
    return () => observer.disconnect();
  }, [page]);

  return (
    <div
      ref={frame}
      onKeyDown={({ key, target }) => {
        if (key.startsWith('Arrow') && target instanceof HTMLInputElement) arrowAt.current = performance.now();
      }}
      onScroll={({ currentTarget }) => {
        if (!currentTarget.clientWidth) return;
        const isByKey = performance.now() - arrowAt.current < 500; // beyond the last part of a date
        if (canSwipe && !isByKey) onMove(positionOf(currentTarget));
        // Browsers scroll by themselves too, to show something.
        else if (positionOf(currentTarget) !== page) currentTarget.scrollLeft = page * currentTarget.clientWidth;
      }}
      style={{ ...frameStyle, overflowX: canSwipe ? 'auto' : 'hidden' }}
    >
      {Children.map(children, (child, index) => (
        <div style={{ ...pageStyle, visibility: index === page || index === beside ? 'visible' : 'hidden' }}>
          {child}
        </div>
      ))}
    </div>
  );
}

/** Browsers stop up to a point beside a page's edge. */
const positionOf = ({ scrollLeft, clientWidth }: HTMLElement) => Math.round((scrollLeft / clientWidth) * 100) / 100;

const frameStyle: CSSProperties = {
  flex: 1,
  minHeight: 0,
  display: 'flex',
  overflowY: 'hidden',
  scrollSnapType: 'x mandatory',
  scrollbarWidth: 'none',
};

const pageStyle: CSSProperties = {
  flexShrink: 0,
  width: '100%',
  display: 'flex',
  flexDirection: 'column',
  scrollSnapAlign: 'start',
  scrollSnapStop: 'always',
};
