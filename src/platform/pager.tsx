import { Children, useEffect, useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import PagerView from 'react-native-pager-view';

export interface PagerProps {
  /** The page to show. */
  page: number;
  /** The one that is seen beside it while a finger turns the pages. */
  beside?: number;
  canSwipe: boolean;
  /** Where the turning pages are: 0.5 is half way from the first to the second. */
  onMove: (position: number) => void;
  children: ReactNode[];
}

/** Pages side by side, turned by finger. All of them stay alive. */
export function Pager({ page, beside, canSwipe, onMove, children }: PagerProps) {
  const pager = useRef<PagerView>(null);
  const position = useRef(page);
  useEffect(() => {
    if (Math.round(position.current) !== page) pager.current?.setPageWithoutAnimation(page);
  }, [page]);

  const move = (to: number) => {
    position.current = to;
    if (canSwipe) onMove(to);
    // iPhones have let fingers turn pages that must stay.
    else if (Number.isInteger(to) && to !== page) pager.current?.setPageWithoutAnimation(page);
  };
  return (
    <PagerView
      ref={pager}
      initialPage={page}
      scrollEnabled={canSwipe}
      onPageScroll={({ nativeEvent }) => move(nativeEvent.position + nativeEvent.offset)}
      onPageSelected={({ nativeEvent }) => move(nativeEvent.position)}
      style={styles.all}
    >
      {Children.map(children, (child, index) => (
        <View collapsable={false} aria-hidden={index !== page && index !== beside}>
          {child}
        </View>
      ))}
    </PagerView>
  );
}

const styles = StyleSheet.create({ all: { flex: 1 } });
