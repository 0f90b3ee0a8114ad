import { useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Pressable } from '@/component/basic/Pressable';
import AppConstants from '@/core/AppConstants';
import { showFlashMessage } from '@/core/messages';
import { useAction } from '@/core/sending/useAction';
import type { useSendOrAsk } from '@/core/sending/useSendOrAsk';

import { defaultWish, nameAndDesignation } from './celebration';
import { Confetti } from './Confetti';
import { PostSendWish } from './services';
import type { CelebrationEntry } from './types';
import { WishCard } from './WishCard';

interface WishesProps {
  celebrations: CelebrationEntry[];
  cardWidth: number;
  sendOrAsk: ReturnType<typeof useSendOrAsk>;
  onClose: () => void;
}

/** A card for each celebration, side by side, and the button that sends the wish of the one in view. */
export function Wishes({ celebrations, cardWidth, sendOrAsk, onClose }: WishesProps) {
  const [page, setPage] = useState(0);
  const [wishes, setWishes] = useState(() => celebrations.map(defaultWish));
  const all = useRef<ScrollView>(null);
  const cards = useRef<ScrollView>(null);

  const [send] = useAction(async () => {
    const { Type, EmployeeId } = celebrations[page];
    const post = () => PostSendWish(Type, EmployeeId, wishes[page]);
    try {
      if (!(await sendOrAsk(post, `${Type} ${EmployeeId}`))) return;
    } catch {
      return showFlashMessage(somethingWentWrong); // and the words stay
    }
    showFlashMessage(sendWishSuccess);
    onClose();
  });

  return (
    // The text is at the end, and the keyboard takes the room of the rest.
    <ScrollView
      ref={all}
      style={styles.all}
      keyboardShouldPersistTaps="handled"
      onLayout={() => Keyboard.isVisible() && all.current?.scrollToEnd()}
    >
      <Confetti />
      <ScrollView
        ref={cards}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / cardWidth))}
        style={[styles.cards, { width: cardWidth }]}
      >
        {celebrations.map((entry, index) => (
          <WishCard
            key={index}
            entry={entry}
            wish={wishes[index]}
            onChange={(text) => setWishes((last) => last.map((wish, i) => (i === index ? text : wish)))}
            style={{ width: cardWidth }}
          />
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {celebrations.map((entry, index) => (
          <Pressable
            key={index}
            role="button"
            aria-label={nameAndDesignation(entry).name}
            aria-current={index === page}
            style={styles.dotArea}
            onPress={() => cards.current?.scrollTo({ x: index * cardWidth })}
          >
            <View style={[styles.dot, index !== page && styles.otherDot]} />
          </Pressable>
        ))}
      </View>
      <Button button_title="Send Wish" buttonStyle={styles.button} onPress={send} />
    </ScrollView>
  );
}

const { sendWishSuccess, somethingWentWrong } = AppConstants.ApplicationMessages;
const styles = StyleSheet.create({
  all: { flexGrow: 0 },
  cards: { alignSelf: 'center' },
  dots: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', paddingHorizontal: 20 },
  dotArea: { width: 28, height: 40, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: AppConstants.buttonColor },
  otherDot: { opacity: 0.2 },
  button: { margin: 20, marginTop: 0 },
});
