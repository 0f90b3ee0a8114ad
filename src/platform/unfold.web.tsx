import { useLayoutEffect, useRef, type PropsWithChildren } from 'react';

/** Lets what has just been opened grow from nothing to its height. */
export function Unfold({ children }: PropsWithChildren) {
  const frame = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const element = frame.current!;
    if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
    // "hidden" would let the browser scroll inside while it grows, and a button slip away from under the finger.
    const at = (height: number) => ({ height: `${height}px`, overflow: 'clip' });
    element.animate([at(0), at(element.offsetHeight)], { duration: 400, easing: 'ease-in-out' });
  }, []);
  return <div ref={frame}>{children}</div>;
}
