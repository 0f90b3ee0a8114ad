import { useIsFocused } from '@react-navigation/native';
import {
  createContext,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
  type ReactNode,
  type Ref,
  type RefObject,
} from 'react';
import { StyleSheet, useWindowDimensions, View, type ScrollView } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { wait } from '@/core/wait';
import { Modal } from '@/platform/modal';

import { Button } from '../basic/Button';
import { Text } from '../basic/Text';

export interface WalkthroughHandle {
  /** Begins at the first hint. */
  start: () => void;
}

interface WalkthroughProps {
  ref: Ref<WalkthroughHandle>;
  /** What scrolls to each hint in turn. */
  scroll?: RefObject<ScrollView | null>;
  /** Offers to end it for good. */
  onNeverAgain?: () => void;
  /** The screen, with a `Hint` around each thing that is explained. */
  children: ReactNode;
}

interface HintProps {
  order: number;
  text: string;
  children: ReactNode;
}

interface Step extends Omit<HintProps, 'children'> {
  view: RefObject<View | null>;
}

interface Place {
  left: number;
  top: number;
  width: number;
  height: number;
}

const Steps = createContext<{ add: (step: Step) => () => void }>({ add: () => () => {} });

/** The steps of one walkthrough: those whose fields are on the screen. */
function createSteps() {
  const steps = new Set<Step>();
  return {
    add(step: Step) {
      steps.add(step);
      return () => void steps.delete(step);
    },
    inOrder: () => [...steps].sort((a, b) => a.order - b.order),
  };
}

/** Explains a screen: it is darkened but for one thing at a time, with a text about it. */
export function Walkthrough({ ref, scroll, onNeverAgain, children }: WalkthroughProps) {
  const [steps] = useState(createSteps);
  const top = useRef<View>(null);
  const [shown, setShown] = useState<{ text: string; place: Place; next: Step[] }>();
  const { height } = useWindowDimensions();
  const isInView = useIsFocused();

  const show = async ([step, ...next]: Step[]) => {
    if (!step) return;
    const [place, start] = await Promise.all([placeOf(step.view), placeOf(top)]);
    scroll?.current?.scrollTo({ y: place.top - start.top - margin, animated: false });
    await wait(scrollTime);
    const found = await placeOf(step.view);
    // The user may have gone to another screen meanwhile.
    setShown(found.width ? { text: step.text, place: found, next } : undefined);
  };
  const end = () => setShown(undefined);
  useImperativeHandle(ref, () => ({ start: () => void show(steps.inOrder()) }));

  return (
    <Steps value={steps}>
      <View ref={top} collapsable={false} style={styles.top} />
      {children}
      <Modal
        transparent
        statusBarTranslucent
        navigationBarTranslucent
        animationType="fade"
        visible={!!shown && isInView}
        onRequestClose={end}
        aria-label="Help"
      >
        {shown && (
          <>
            <View style={[styles.light, around(shown.place)]} />
            <View pointerEvents="box-none" style={[styles.side, beside(shown.place, height)]}>
              <View style={styles.card}>
                <Text aria-live="polite" style={styles.text}>
                  {shown.text}
                </Text>
                <View style={styles.buttons}>
                  {onNeverAgain ? (
                    <WalkthroughButton
                      plain
                      title="Don't show again"
                      onPress={() => {
                        end();
                        onNeverAgain();
                      }}
                    />
                  ) : (
                    shown.next.length > 0 && <WalkthroughButton plain title="Skip" onPress={end} />
                  )}
                  {shown.next.length > 0 ? (
                    <WalkthroughButton title="Next" onPress={() => show(shown.next)} />
                  ) : (
                    <WalkthroughButton title="Finish" onPress={end} />
                  )}
                </View>
              </View>
            </View>
          </>
        )}
      </Modal>
    </Steps>
  );
}

interface WalkthroughButtonProps {
  title: string;
  plain?: boolean;
  onPress: () => void;
}

const WalkthroughButton = ({ title, plain, onPress }: WalkthroughButtonProps) => (
  <Button small kind={plain ? 'plain' : 'filled'} button_title={title} onPress={onPress} buttonStyle={styles.button} />
);

/** One thing that the walkthrough explains. */
export function Hint({ order, text, children }: HintProps) {
  const view = useRef<View>(null);
  const { add } = useContext(Steps);
  useEffect(() => add({ order, text, view }), [add, order, text]);
  return (
    <View ref={view} collapsable={false}>
      {children}
    </View>
  );
}

const placeOf = ({ current }: RefObject<View | null>) =>
  new Promise<Place>((resolve) => {
    if (!current) return resolve({ left: 0, top: 0, width: 0, height: 0 }); // its screen was closed
    // `measureInWindow` counts from below Android's status bar, and the hints lie over the whole screen.
    current.measure((_x, _y, width, height, left, top) => resolve({ left, top, width, height }));
  });

/** Between the top of the screen and what is explained. */
const margin = 100;
const scrollTime = 50;
const rim = 6;

const around = ({ left, top, width, height }: Place) => ({
  left: left - rim,
  top: top - rim,
  width: width + 2 * rim,
  height: height + 2 * rim,
});

/** The text stands where there is more room: below or above. */
const beside = ({ top, height }: Place, windowHeight: number) =>
  top + height / 2 < windowHeight / 2
    ? { top: top + height + 3 * rim }
    : ({ top: 0, height: top - 3 * rim, justifyContent: 'flex-end' } as const);

const styles = StyleSheet.create({
  top: { position: 'absolute', top: 0 },
  /** Its shadow darkens everything else. */
  light: { position: 'absolute', borderRadius: 12, boxShadow: '0 0 0 1500px rgba(0, 0, 0, 0.5)' },
  side: { position: 'absolute', left: 16, right: 16 },
  card: {
    padding: 16,
    gap: 12,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.floatingShadow,
  },
  text: { fontSize: AppConstants.inputSize, lineHeight: AppConstants.ScaledPixel[22] },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12 },
  button: { paddingHorizontal: 20 },
});
