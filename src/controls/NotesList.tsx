import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { EmployeePhoto } from '@/component/basic/EmployeePhoto';
import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import { EmptyList } from '@/component/list/EmptyList';
import { RowBoundary } from '@/component/list/RowBoundary';
import { CommentBox } from '@/component/request/CommentBox';
import AppConstants from '@/core/AppConstants';
import { useDraft } from '@/core/chat/chatOutbox';
import { formatDate } from '@/core/dates';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';
import { sameId } from '@/core/sameId';
import { useAction } from '@/core/sending/useAction';
import type { List } from '@/core/useList';
import type { Pages } from '@/core/usePages';
import { useTyped } from '@/core/useTyped';
import { keepFocus, KeyboardAvoidingView, sendsByEnter } from '@/platform/keyboard';

import { Bubble, type BubbleState } from './Bubble';

interface Note {
  id: string | number;
  /** Whose photo stands beside it. Left out, there is none, and the text comes before who wrote it and when. */
  by?: string | number;
  name: string;
  date: string;
  text: string;
  /** In a talk. */
  state?: BubbleState;
}

/** A talk of two: the user's own notes stand at the right, those of the other one at the left. */
interface Talk {
  /** The user's id. */
  me: string | number;
  /** The other one's; what is typed stays with the talk. */
  other: string;
  /** How a note's date is shown. */
  when: (date: string) => string;
  /** Sends a lost note once more. */
  sendAgain: (id: string | number) => void;
}

interface NotesListProps<Row> {
  /** What `useList` or `usePages` gave, the newest note first. */
  list: List<Row> & Partial<Pages<Row>>;
  noteOf: (row: Row) => Note;
  emptyText?: string;
  placeholder?: string;
  /** Said when nothing but blanks was written. */
  missing?: string;
  /**
   * Posts what was written, as it was typed; when it rejects, the text stays and the user is told why. The text also stays
   * when it resolves with false. Left out, nothing can be written.
   */
  send?: (text: string) => Promise<unknown>;
  talk?: Talk;
  /** What is typed, and how to change it, where that is kept for later. */
  typed?: readonly [text: string, setText: (text: string) => void];
}

/** What people have written to each other, from the bottom up, and a line to write in. */
export function NotesList<Row>({
  list,
  noteOf,
  emptyText = 'No Notes Yet',
  placeholder,
  missing,
  send,
  talk,
  typed,
}: NotesListProps<Row>) {
  const draw = (row: Row, index: number) => {
    const note = noteOf(row);
    if (!talk) return <NoteCard {...note} />;
    const older = list.rows[index + 1];
    return (
      <Bubble
        text={note.text}
        time={talk.when(note.date)}
        state={note.state}
        isOwn={sameId(note.by, talk.me)}
        isAnswer={!!older && !sameId(noteOf(older).by, note.by)}
        onPressLost={() => talk.sendAgain(note.id)}
      />
    );
  };
  return (
    <KeyboardAvoidingView automaticOffset behavior="padding" style={styles.page}>
      {list.rows.length ? (
        <FlatList
          inverted
          role={talk && 'log'}
          aria-live="off" // a browser would read out all that was ever written, as it is drawn
          tabIndex={0} // nothing in it can be pressed, and it has to scroll from the keyboard too
          data={list.rows}
          keyExtractor={(row) => String(noteOf(row).id)}
          renderItem={({ item, index }) => <RowBoundary row={item as object}>{draw(item, index)}</RowBoundary>}
          onEndReached={list.loadMore}
          onEndReachedThreshold={0.9}
          ListFooterComponent={<OlderNotes {...list} />}
          // Where the note would stand that was sent last: else it is written again.
          ListHeaderComponent={list.failure && !talk ? <EmptyList list={list} /> : null}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.notes}
        />
      ) : (
        <EmptyList list={list} text={emptyText} />
      )}
      {send &&
        (talk ? (
          <TalkComposer to={talk.other} {...{ placeholder, missing, send }} />
        ) : (
          <Composer {...{ placeholder, missing, send, typed }} />
        ))}
    </KeyboardAvoidingView>
  );
}

function NoteCard({ by, name, date, text }: Note) {
  const when = <Text kind="caption">{formatDate(date, 'DD MMM YY, hh:mm A', 'device')}</Text>;
  if (by === undefined) {
    return (
      <View style={styles.row}>
        <View style={styles.card}>
          <Text style={styles.text}>{text}</Text>
          <View style={styles.origin}>
            <Text kind="caption" style={styles.author}>{`by ${name ?? ''}`}</Text>
            {when}
          </View>
        </View>
      </View>
    );
  }
  return (
    <View style={styles.row}>
      <EmployeePhoto employeeId={by} style={styles.photo} />
      <View style={styles.card}>
        <Text kind="name">{name}</Text>
        {when}
        <Text style={[styles.text, styles.belowName]}>{text}</Text>
      </View>
    </View>
  );
}

/** Stands above the oldest note. */
const OlderNotes = ({ isLoadingMore, hasFailed, loadMore }: Partial<Omit<Pages<unknown>, 'add'>>) => (
  <View style={styles.older}>
    {isLoadingMore ? (
      <ActivityIndicator aria-label="Loading" color={AppConstants.buttonColor} />
    ) : (
      hasFailed && <Button small kind="outline" button_title="Try again" onPress={loadMore} />
    )}
  </View>
);

/** About as many as the text takes; a browser's field does not grow by itself. */
const linesOf = (text: string) =>
  text.split('\n').reduce((sum, line) => sum + Math.max(1, Math.ceil(line.length / 38)), 0);

type ComposerProps = Pick<NotesListProps<unknown>, 'placeholder' | 'missing' | 'send' | 'typed'>;

const TalkComposer = ({ to, ...rest }: ComposerProps & { to: string }) => (
  <Composer isTalk {...rest} typed={useDraft(to)} />
);

function Composer({
  placeholder = 'Add Notes',
  missing = '',
  send,
  typed,
  isTalk,
}: ComposerProps & { isTalk?: boolean }) {
  const own = useTyped(typed ? null : 'note', '');
  const [text, setText] = typed ?? own;
  const [press, isSending] = useAction(async () => {
    if (!text.trim()) return showFlashMessage(missing);
    if ((await send!(text)) !== false) setText('');
  });
  return (
    <View style={styles.composer}>
      <CommentBox
        {...(isTalk && sendsByEnter(press))}
        numberOfLines={linesOf(text)}
        placeholder={placeholder}
        value={text}
        onChangeText={setText}
        style={styles.box}
      />
      <View {...keepFocus}>
        <IconButton
          label="Send"
          image={require('@/images/sendButton.png')}
          color={AppConstants.buttonColor}
          disabled={isSending}
          onPress={press}
        />
      </View>
    </View>
  );
}

const photoSize = AppConstants.ScaledPixel[40];

const styles = StyleSheet.create({
  page: { flex: 1 },
  notes: { paddingHorizontal: 16, paddingVertical: 6 },
  row: { flexDirection: 'row', gap: 10, paddingVertical: 6 },
  photo: { width: photoSize, height: photoSize, borderRadius: photoSize / 2 },
  card: {
    flex: 1,
    minWidth: 0,
    padding: 12,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.cardShadow,
  },
  text: { fontSize: AppConstants.inputSize, lineHeight: AppConstants.ScaledPixel[21] },
  belowName: { marginTop: 6 },
  origin: { marginTop: 6, flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  author: { flexShrink: 1 },
  older: { minHeight: 20, alignItems: 'center', justifyContent: 'center' },
  composer: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 6,
    paddingVertical: 10,
    paddingLeft: 16,
    paddingRight: 6,
    backgroundColor: AppConstants.whiteColor,
  },
  /** Four lines; longer texts scroll. */
  box: { flex: 1, minHeight: 44, maxHeight: AppConstants.ScaledPixel[20] * 4 + 24 },
});
