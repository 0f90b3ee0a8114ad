import { useRef, useState, type PropsWithChildren } from 'react';
import { ActivityIndicator, StyleSheet, View, type ColorValue } from 'react-native';

interface RefreshControlProps {
  refreshing: boolean;
  onRefresh?: () => void;
  tintColor?: ColorValue;
}

/** So far the list has to be pulled. */
const far = 70;

/** A browser has nothing of the kind: the scrolling list, which is put inside, is pulled down by finger or mouse. */
export function RefreshControl({ refreshing, onRefresh, tintColor, children }: PropsWithChildren<RefreshControlProps>) {
  const start = useRef<number | null>(null);
  const [pulled, setPulled] = useState(0);

  const begin = (frame: unknown, y: number) => {
    const isAtTop = !(frame as HTMLElement).lastElementChild?.scrollTop;
    start.current = isAtTop && !refreshing ? y : null;
  };
  const move = (y: number) => {
    if (start.current !== null) setPulled(Math.min(Math.max(y - start.current, 0) / 2, far));
  };
  const end = () => {
    if (start.current !== null && pulled === far) onRefresh?.();
    start.current = null;
    setPulled(0);
  };

  const isShown = refreshing || pulled > 0;
  return (
    <View
      style={styles.frame}
      onTouchStart={({ currentTarget, nativeEvent }) => begin(currentTarget, nativeEvent.touches[0].pageY)}
      onTouchMove={({ nativeEvent }) => move(nativeEvent.touches[0].pageY)}
      onTouchEnd={end}
      onTouchCancel={end}
      {...{
        onMouseDown: (event: React.MouseEvent) => begin(event.currentTarget, event.pageY),
        onMouseMove: (event: React.MouseEvent) => (event.buttons ? move(event.pageY) : end()),
        onMouseUp: end,
      }}
    >
      {isShown && (
        <View style={[styles.disc, { top: refreshing ? 12 : pulled - 40 }]}>
          <ActivityIndicator
            aria-label="Loading"
            size="small"
            color={tintColor}
            animating={refreshing || pulled === far}
            hidesWhenStopped={false}
          />
        </View>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  disc: {
    position: 'absolute',
    zIndex: 1,
    alignSelf: 'center',
    padding: 8,
    borderRadius: 18,
    backgroundColor: '#fff',
    boxShadow: '0 2px 10px rgba(40, 24, 90, 0.24)',
  },
});
