import type { DOMImperativeFactory } from 'expo/dom';
import { useImperativeHandle, useRef, useState, type ComponentProps, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { fontSizes } from '@/component/html/htmlRules';
import { Icon } from '@/component/basic/Icon';
import { late } from '@/component/basic/late';
import { Pressable } from '@/component/basic/Pressable';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import { Text } from '@/component/basic/Text';
import { useFault } from '@/component/basic/useFault';
import AppConstants from '@/core/AppConstants';
import { openURL } from '@/core/text/links';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';
import type { Fault } from '@/core/useForm';
import { keepFocus } from '@/platform/keyboard';

import { InsertLinkModal, type InsertLinkModalHandle } from './InsertLinkModal';
import { lowerActions, upperActions, type RichTextAction } from './richTextActions';
import type RichTextSurface from './richTextSurface';
import { useLineInView } from './useLineInView';

export interface RichTextEditorHandle {
  /** What is written now; empty when there is no word in it. */
  getHTMLContent: () => Promise<string>;
}

interface RichTextEditorProps {
  /** What stands in it at first, and again whenever this changes; what is typed stays otherwise. */
  htmlText?: string | null;
  placeholder?: string;
  /** Stands above the text. */
  label?: string;
  /** A red star after the label. */
  mandatory?: boolean;
  /** Otherwise the text is only shown. */
  enableInput?: boolean;
  /** Told all that is written, at each change; it may come back as `htmlText`. */
  onChange?: (html: string) => void;
  fault?: Fault;
  ref?: Ref<RichTextEditorHandle>;
}

type SheetProps = ComponentProps<typeof RichTextSurface>;
const Surface = late<SheetProps>(async () => (await import('./richTextSurface')).default);

/** On phones it is a page of its own: it knows no `run` before it has loaded, and `surface` would stay with the first one. */
function Sheet({ ref, ...props }: SheetProps) {
  const surface = useRef<DOMImperativeFactory>(null);
  useImperativeHandle(ref, () => ({ run: (...given) => surface.current?.run?.(...given) }));
  return <Surface ref={surface} {...props} />;
}

export function RichTextEditor({
  htmlText,
  placeholder = 'please insert text',
  label,
  mandatory,
  enableInput = false,
  onChange,
  fault,
  ref,
}: RichTextEditorProps) {
  const { sheet, note, renew } = useSheet(htmlText ?? '');
  const { isFocused } = sheet;
  const frame = useRef<View>(null);
  const surface = useRef<DOMImperativeFactory>(null);
  const linkModal = useRef<InsertLinkModalHandle>(null);
  const [isSizing, setIsSizing] = useState(false);
  const [page, followLine] = useLineInView(isFocused);

  useFault(fault, frame);
  useImperativeHandle(ref, () => ({ getHTMLContent: async () => sheet.written }));

  const press = (action: string) => {
    if (action === 'link') linkModal.current?.setModalVisible(true);
    else if (action === 'fontSize') setIsSizing(true);
    else surface.current?.run(action);
  };
  const pickSize = (size: number) => {
    setIsSizing(false);
    surface.current?.run('fontSize', `${size}px`);
  };
  const toolbar = { inForce: sheet.inForce, disabled: !enableInput, onPress: press };

  return (
    <View ref={frame} style={[styles.frame, isFocused && styles.focused, fault && styles.faulty]}>
      <Toolbar actions={upperActions} {...toolbar} />
      <View ref={page} collapsable={false} style={styles.surface}>
        {!!label && (
          <Text kind="caption" style={styles.label}>
            {label}
            {mandatory && <Text style={styles.star}>{'\u00a0*'}</Text>}
          </Text>
        )}
        <Sheet
          key={sheet.number}
          ref={surface}
          html={sheet.html}
          placeholder={placeholder}
          editable={enableInput}
          fonts={{ regular: AppConstants.regularFont, bold: AppConstants.boldFont, size: AppConstants.inputSize }}
          onChange={async (text) => {
            note({ written: text });
            onChange?.(text);
          }}
          onCursor={async (actions, line) => {
            note({ inForce: actions });
            followLine(line);
          }}
          onFocus={async (focused) => note({ isFocused: focused })}
          onLink={(link) => openURL(link).catch(() => showFlashMessage('Can not open this url'))}
          // Without `nestedScrollEnabled: false` a finger on the text doesn't scroll the form on Android.
          dom={{
            matchContents: true,
            scrollEnabled: false,
            nestedScrollEnabled: false,
            containerStyle: { flex: 0, minHeight },
            // A phone that needs memory ends the page of an app that is not in front.
            onContentProcessDidTerminate: renew,
            onRenderProcessGone: renew,
          }}
        />
      </View>
      <Toolbar actions={lowerActions} {...toolbar} />

      <InsertLinkModal ref={linkModal} onDone={({ title, url }) => surface.current?.run('link', url, title)} />
      {isSizing && (
        <PopupFrame title="Font size" closesOutside onClose={() => setIsSizing(false)}>
          {fontSizes.map((size, i) => (
            <Pressable
              key={size}
              role="button"
              onPress={() => pickSize(size)}
              style={({ pressed }) => [styles.size, pressed && styles.pressed]}
            >
              <Text style={{ fontSize: size }}>Size {i + 1}</Text>
            </Pressable>
          ))}
        </PopupFrame>
      )}
    </View>
  );
}

const newSheet = (given: string, html = given, number = 0) => ({
  ...{ given, html, number },
  written: html,
  inForce: [] as string[],
  isFocused: false,
});

/** What is written. Each text that is given gets a new sheet, but for its own words, which come back with every letter. */
function useSheet(given: string) {
  const [sheet, setSheet] = useState(() => newSheet(given));
  if (given !== sheet.given) {
    setSheet(given === sheet.written ? { ...sheet, given } : newSheet(given, given, sheet.number + 1));
  }
  return {
    sheet,
    note: (part: Partial<typeof sheet>) => setSheet((last) => ({ ...last, ...part })),
    /** Writes the same on a new one. */
    renew: () => setSheet((last) => newSheet(last.given, last.written, last.number + 1)),
  };
}

interface ToolbarProps {
  actions: readonly RichTextAction[];
  inForce: readonly string[];
  disabled: boolean;
  onPress: (action: string) => void;
}

const Toolbar = ({ actions, inForce, disabled, onPress }: ToolbarProps) => (
  <View role="toolbar" style={styles.toolbar}>
    {actions.map(({ name, label, icon, text }) => {
      const isOn = inForce.includes(name);
      const color = disabled ? '#bfbfbf' : isOn ? AppConstants.buttonColor : AppConstants.headerColor;
      return (
        <Pressable
          key={name}
          role="button"
          aria-label={label}
          aria-pressed={isOn}
          disabled={disabled}
          onPress={() => onPress(name)}
          style={({ pressed }) => [styles.tool, pressed && styles.pressed]}
          {...keepFocus}
        >
          {icon ? (
            <Icon name={icon} size={AppConstants.ScaledPixel[22]} color={color} />
          ) : (
            <Text style={[styles.toolText, { color }]}>{text}</Text>
          )}
        </Pressable>
      );
    })}
  </View>
);

/** It grows with the text. */
const minHeight = 112;

const styles = StyleSheet.create({
  frame: {
    borderWidth: 1,
    borderColor: AppConstants.borderColor,
    borderRadius: 7,
    overflow: 'hidden',
    backgroundColor: AppConstants.whiteColor,
  },
  focused: { borderColor: AppConstants.buttonColor },
  faulty: { borderColor: look.delete },
  surface: { minHeight, borderTopWidth: 1, borderBottomWidth: 1, borderColor: look.hairline },
  /** The text has a margin of its own. */
  label: { paddingTop: 8, marginBottom: -12, paddingHorizontal: 14 },
  star: { color: look.delete },
  toolbar: { flexDirection: 'row' },
  tool: { flex: 1, maxWidth: 52, height: 44, alignItems: 'center', justifyContent: 'center' },
  toolText: { fontFamily: AppConstants.boldFont, fontSize: AppConstants.inputSize },
  pressed: { backgroundColor: look.paleViolet },
  size: { minHeight: 48, paddingHorizontal: 16, justifyContent: 'center' },
});
