/*
 * Holds one Slate editor with its toolbar, its editable surface and the form for a pressed link or
 * e-mail chip. Edits reach the document through `editorCommands` or the editor's own methods, and
 * Slate then reports the new document, which goes out through `getState`. `pressed` joins the
 * parts: it is set by a click or by Enter on a chip, opens the form and switches the toolbar off
 * until the form is closed. Files take a longer way, as they are read first and inserted once
 * their data address is there.
 */
import { useCallback, useEffect, useRef, useState, type KeyboardEvent } from 'react';
import { Editor, Transforms, type Descendant } from 'slate';
import { Editable, ReactEditor, Slate, type RenderElementProps } from 'slate-react';
import { toastActions } from '#/backend/toasts/toastActions';
import { useAppDispatch } from '#/core/store/hooks';
import { readAsDataAddress } from '#/core/utilities/readAsDataAddress';
import { UPLOAD_SIZE_LIMIT } from '#/core/utilities/uploadSizeLimit';
import { useIntl } from '#/i18n/useIntl';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { Floating } from '#/ui/kit/Floating';
import { isComposingWord } from '#/ui/kit/isComposingWord';
import text from '#/ui/text/richTextEditor.module.css';
import type { Chip, EmailChip, LineElement, LinkChip, Mark } from '../records';
import { AnswerLeaf, AnswerNode } from './AnswerNode';
import { createAnswerEditor, isChip } from './createAnswerEditor';
import { editorCommands } from './editorCommands';
import { EditorToolbar } from './EditorToolbar';
import styles from './FaqRichTextEditor.module.css';
import { NodeInsertForm, type InsertKind, type InsertValues } from './NodeInsertForm';

interface FaqRichTextEditorProps {
  /** Taken once, when the editor appears. */
  readonly initialData: readonly LineElement[];
  /** Gets the document after each change of it. */
  readonly getState: (document: readonly LineElement[]) => void;
  /** Tells that a file is on its way into the text, and that it has arrived. */
  readonly onReadFile?: (isOnItsWay: boolean) => void;
  /** Names the text for screen readers. */
  readonly label: string;
  /** Of a text that somebody has just asked to edit. */
  readonly takesFocus?: boolean;
  /** More keys that do something while Ctrl, or the Mac's command key, is held. */
  readonly keys?: Readonly<Record<string, (editor: Editor) => void>>;
}

/**
 * Compared with `event.key` as it arrives, so the letters have to be in lower case; with Shift
 * held, "B" finds nothing.
 */
const MARK_KEYS: Readonly<Record<string, Mark>> = {
  b: 'bold',
  i: 'italic',
  '/': 'strikethrough',
  u: 'underline',
};

const IS_APPLE = /Mac|iPhone|iPad/.test(navigator.userAgent);

/** A text with links, files, pictures and videos, and its tools. */
export function FaqRichTextEditor({
  initialData,
  getState,
  onReadFile,
  label,
  takesFocus = false,
  keys,
}: FaqRichTextEditorProps) {
  // The function is passed, not called, so one editor is made and kept for as long as the
  // component lives. A new one at each render would lose the selection and the undo history.
  const [editor] = useState(createAnswerEditor);
  const [value] = useState((): Descendant[] => [...initialData]);
  const [pressed, setPressed] = useState<EmailChip | LinkChip>();
  const place = useRef<HTMLElement>(null);
  // True while something from this very text is being dragged, which tells such a drop from one
  // that comes from elsewhere.
  const isDragging = useRef(false);
  const insertFile = useInsertFile(editor, onReadFile);

  useEffect(() => {
    if (takesFocus) ReactEditor.focus(editor);
  }, [editor, takesFocus]);

  // The anchor is noted before the state changes, so that it is there when the form renders. The
  // callback stays the same between renders, and with it `renderElement`: a new one would make
  // Slate draw all elements again.
  const openChip = useCallback((chip: EmailChip | LinkChip, element: HTMLElement) => {
    place.current = element;
    setPressed(chip);
  }, []);
  const renderElement = useCallback(
    (props: RenderElementProps) => <AnswerNode {...props} onClickNode={openChip} />,
    [openChip],
  );

  const handleKeyDown = (event: KeyboardEvent) => {
    // Keys pressed while a word is being composed belong to the input method, even Enter.
    if (isComposingWord(event)) return;
    const hasModifier = event.metaKey || event.ctrlKey || event.altKey;
    const chip = findSelectedChip(editor);
    // A key that types has a name of one character: "a" is handled here, while "Backspace" and
    // "ArrowLeft" are left to Slate. Enter opens the form of a link or an e-mail, but breaks the
    // line at a tag, which has no form.
    if (chip && !hasModifier && (event.key === 'Enter' || event.key.length === 1)) {
      event.preventDefault();
      if (event.key !== 'Enter') editor.insertText(event.key);
      else if (chip.type !== 'tag') openChip(chip, ReactEditor.toDOMNode(editor, chip));
      else editor.insertBreak();
      return;
    }
    // Alt rules a shortcut out because AltGr, which types characters on many keyboards, can arrive
    // as Ctrl and Alt together.
    if (!(IS_APPLE ? event.metaKey : event.ctrlKey) || event.altKey) return;
    // Done before the key is looked up, since copying needs the right selection too. Ctrl+C then
    // finds neither a mark nor a function, returns below without `preventDefault`, and the browser
    // copies.
    selectShown(editor);
    const mark = MARK_KEYS[event.key];
    const run = keys?.[event.key];
    if (!mark && !run) return;
    event.preventDefault();
    // A mark wins over an entry of `keys` for the same key.
    if (mark) editorCommands.toggleMark(editor, mark);
    else run?.(editor);
  };

  const handleInsert = (type: InsertKind, values: InsertValues, file?: File) => {
    if (type === 'link') {
      editorCommands.insertLink(editor, values.text, values.field, values.openInNewWindow);
    } else if (type === 'email') editorCommands.insertEmail(editor, values.text, values.field);
    else if (type === 'embedVideo') editorCommands.insertEmbedVideo(editor, values.field);
    else if (file) insertFile(type, file, values.text);
  };

  return (
    <Slate
      editor={editor}
      initialValue={value}
      onValueChange={(document) => getState(document as LineElement[])}
    >
      <div className={styles.editor}>
        <Boundaries>
          <EditorToolbar
            disabled={pressed !== undefined}
            onInsert={handleInsert}
            onPicture={(file) => insertFile('image', file)}
          />
        </Boundaries>
        <Boundaries>
          <Editable
            aria-label={label}
            aria-multiline
            className={`${text.Editor} ${styles.surface}`}
            renderElement={renderElement}
            renderLeaf={AnswerLeaf}
            onKeyDown={handleKeyDown}
            onDragStart={() => {
              isDragging.current = true;
            }}
            onDragEnd={() => {
              isDragging.current = false;
            }}
            onDrop={(event) => {
              // Read before the flag is reset on the next line. The reset can't wait for the
              // drag's end, which comes after the drop.
              const chip = isDragging.current && findSelectedChip(editor);
              isDragging.current = false;
              // False leaves the drop to Slate, true tells it that the drop is dealt with.
              if (!chip) return false;
              event.preventDefault();
              // A drop at a place that matches nothing in the text gives no range instead of an
              // error, and the tag stays where it was. E-mail and link chips are not moved at all.
              const range = ReactEditor.findEventRange(editor, event, { suppressThrow: true });
              if (range && chip.type === 'tag') editorCommands.moveTag(editor, chip, range);
              return true;
            }}
          />
        </Boundaries>
      </div>
      {pressed && (
        <Floating
          anchor={place}
          className="popup"
          onClose={(reason) => {
            setPressed(undefined);
            // After Escape the person goes on typing. Any other way out may have put the focus
            // elsewhere on purpose, so it is left alone.
            if (reason === 'escape') ReactEditor.focus(editor);
          }}
        >
          <NodeInsertForm
            type={pressed.type}
            values={{
              field: pressed.type === 'email' ? pressed.email : pressed.href,
              text: pressed.content,
              openInNewWindow: pressed.type === 'link' && pressed.openInNewWindow === true,
            }}
            onCancel={() => setPressed(undefined)}
            onRemove={() => {
              setPressed(undefined);
              editorCommands.removeChip(editor, pressed);
            }}
            onDone={({ field, text: content, openInNewWindow }) => {
              setPressed(undefined);
              // `pressed` is still the chip here, although its state was just cleared: the closure
              // keeps the value of its render. An e-mail chip gets no `openInNewWindow`.
              const fields =
                pressed.type === 'email'
                  ? { content, email: field }
                  : { content, href: field, openInNewWindow };
              editorCommands.updateChip(editor, pressed, fields);
            }}
          />
        </Floating>
      )}
    </Slate>
  );
}

/** Reads a file into the text. It is uploaded when the answer is saved. */
function useInsertFile(editor: Editor, onReadFile?: (isOnItsWay: boolean) => void) {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  return (type: 'image' | 'file' | 'nativeVideo', file: File, content = '') => {
    // Pictures pass whatever their size; a file or video of exactly the limit passes too. What is
    // too large is refused before `onReadFile` hears of it.
    if (type !== 'image' && file.size > UPLOAD_SIZE_LIMIT.BYTES) {
      const title = formatMessage({ id: 'console.answer.too_large' });
      const size = UPLOAD_SIZE_LIMIT.MB;
      const message = formatMessage({ id: 'console.answer.size_limit' }, { size });
      dispatch(toastActions.error({ title, message }));
      return;
    }
    // Each `true` is followed by one `false`, whether the reading succeeds or fails. Two files
    // read at once give two of each, so the first `false` doesn't mean that both have arrived.
    onReadFile?.(true);
    // The insertion waits for the reading, and the text may have changed by then. The second
    // function hears of failed readings only, so an error during the insertion is not told as an
    // unreadable file.
    const reading = readAsDataAddress(file).then(
      (address) => {
        if (type === 'image') editorCommands.insertImage(editor, address);
        else if (type === 'nativeVideo') editorCommands.insertNativeVideo(editor, address);
        else editorCommands.insertFile(editor, content, file.name, address);
      },
      () => {
        const title = formatMessage({ id: 'label.error' });
        const message = formatMessage({ id: 'console.answer.unreadable' }, { name: file.name });
        dispatch(toastActions.error({ title, message }));
      },
    );
    void reading.finally(() => onReadFile?.(false));
  };
}

/** The editor hears of a new selection a moment late: too late for who copies or marks it at once. */
function selectShown(editor: Editor): void {
  // Asks the window that the editor is shown in. When nothing is selected there, or something
  // outside the text, no range comes out and the editor keeps the selection it has.
  const shown = ReactEditor.getWindow(editor).getSelection();
  const options = { exactMatch: false, suppressThrow: true } as const;
  const range = shown?.rangeCount && ReactEditor.toSlateRange(editor, shown, options);
  if (range) Transforms.select(editor, range);
}

function findSelectedChip(editor: Editor): Chip | undefined {
  // `Editor.void` gives a pair of node and path, or nothing. `isChip` then sorts out what is no
  // chip, such as a selected picture.
  const node = editor.selection && Editor.void(editor, { at: editor.selection })?.[0];
  return isChip(node) ? node : undefined;
}
