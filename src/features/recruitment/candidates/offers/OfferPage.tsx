/*
 * Lays out an offer for the screens that decide on it. Until record and ids are there, it shows an
 * empty list bound to the load; after that, a card with the candidate, the terms and the links,
 * and the caller's children below. The offer's isWhole lets comment, notice and answers appear
 * together, and hasFailed puts a retry in the place of the answers. OfferDetails reports where the
 * first changed line lies, and the scroll ref takes the page there.
 */
import { useRef, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { CardSection } from '@/component/basic/CardSection';
import { DashedLine } from '@/component/basic/DashedLine';
import { Icon } from '@/component/basic/Icon';
import { Text } from '@/component/basic/Text';
import { EmptyList } from '@/component/list/EmptyList';
import { KeyboardScroll, type KeyboardScrollHandle } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import AppConstants from '@/core/AppConstants';
import type { Id } from '@/core/types';

import { DecisionPanel } from '../DecisionPanel';
import { CandidateCard } from './CandidateCard';
import { OfferDetails } from './OfferDetails';
import { OfferLinks } from './OfferLinks';
import type { ShownOffer } from './useOffer';

interface OfferPageProps extends Pick<ComponentProps<typeof Screen>, 'header_title' | 'rightIcon' | 'onPressRight'> {
  offer: ShownOffer;
  /** Whose photo is shown. */
  photoOf?: Id;
  label: string;
  placeholder: string;
  /**
   * Left undefined where nothing is to be written, as InitiateOfferApproval does when
   * hasCommentBox says no.
   */
  comment?: ComponentProps<typeof DecisionPanel>['comment'];
  /** Why nothing was sent. */
  notice: string;
  /** Above the comment. */
  link?: ReactNode;
  /** The answers, which are there only while all that they are about is. */
  bar: ReactNode;
  /** What was said about it, below the card. */
  children: ReactNode;
}

/** The screens that decide on an offer have this in common; they differ in what they tell and ask. */
export function OfferPage({ offer, photoOf, label, placeholder, comment, notice, link, bar, ...rest }: OfferPageProps) {
  // The children belong in the scroll view, so they are taken out here; what remains goes to
  // Screen as its header.
  const { children, ...header } = rest;
  const { loaded, record, ids, lines, changes } = offer;
  // Must stay above the early return below, as React needs the same hooks in the same order at
  // every render.
  const scroll = useRef<KeyboardScrollHandle>(null);

  if (!record || !ids) {
    // The two undefined props follow the spread so that they override it: the menu behind the icon
    // needs the ids, which are not there yet.
    return (
      <Screen {...header} onPressRight={undefined} rightIcon={undefined}>
        <EmptyList text="No record to display" list={loaded} />
      </Screen>
    );
  }
  // Asks for the figures alone, since the record and the ids are already there when this is shown.
  const again = (
    <View style={styles.again}>
      <Text kind="value">This could not be loaded.</Text>
      <Button small kind="outline" button_title="Try again" onPress={offer.loadFigures} />
    </View>
  );
  // The bar has three states: the answers when the offer is whole, the retry when it is not and
  // loading has failed, and nothing in between. Nobody can thus answer on figures that are not
  // shown. The double negation keeps an empty notice from reaching the tree as a bare string,
  // which React Native accepts just inside a Text.
  return (
    <Screen {...header}>
      <DecisionPanel
        label={label}
        placeholder={placeholder}
        comment={offer.isWhole ? comment : undefined}
        notice={
          offer.isWhole && (
            <>
              {!!notice && <Notice words={notice} />}
              {link}
            </>
          )
        }
        bar={offer.isWhole ? bar : offer.hasFailed && again}
      >
        <KeyboardScroll ref={scroll} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <CardSection style={styles.card}>
            <CandidateCard record={record} candidateId={photoOf} />
            <DashedLine />
            <OfferDetails
              lines={lines}
              changes={changes}
              onChanged={(top) => scroll.current?.scrollTo({ y: top, animated: true })}
            />
            <OfferLinks record={record} ids={ids} />
          </CardSection>
          {children}
        </KeyboardScroll>
      </DecisionPanel>
    </Screen>
  );
}

const Notice = ({ words }: { words: string }) => (
  <View role="alert" style={styles.notice}>
    <Icon name="warning" size={AppConstants.ScaledPixel[20]} color="#8a6d3b" />
    <Text style={styles.words}>{words}</Text>
  </View>
);

/**
 * The card's horizontal padding of 14 is undone by the margin of -14 in OfferDetails, so that the
 * colour of a changed line runs from edge to edge. Change the two together. The hidden overflow
 * cuts that colour off at the round corners.
 */
const styles = StyleSheet.create({
  content: { padding: 16, paddingTop: 12, gap: 10 },
  card: { paddingTop: 10, paddingBottom: 0, paddingHorizontal: 14, borderRadius: 12, overflow: 'hidden' },
  again: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 8,
    paddingHorizontal: 12,
    borderRadius: 7,
    backgroundColor: '#fcf8e3',
  },
  words: { flex: 1, fontFamily: AppConstants.mediumFont, fontSize: AppConstants.infoSize, color: '#8a6d3b' },
});
