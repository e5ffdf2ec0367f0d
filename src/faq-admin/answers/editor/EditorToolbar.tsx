/*
 * Shows the tools above the text and turns presses into edits or requests. Bold, undo and redo act
 * on the editor from Slate's context directly, while links, files, pictures and videos are handed
 * to the owner through `onInsert` and `onPicture`. An `InsertMenu` works in two steps: its menu
 * sets the kind, and that opens a form whose result is passed on. The editor's selection has to
 * outlast all this, since it tells what a tool works on.
 */
import { useRef, useState, type ComponentProps } from 'react';
import { Editor } from 'slate';
import { useSlateSelector, useSlateStatic } from 'slate-react';
import { deviceServices } from '#/backend/shells/deviceServices';
import { picturePicker } from '#/backend/shells/picturePicker';
import { useIntl } from '#/i18n/useIntl';
import { ImageFileInput } from '#/ui/files/ImageFileInput';
import { Button } from '#/ui/kit/Button';
import { Floating } from '#/ui/kit/Floating';
import type { IconName } from '#/ui/kit/icons';
import { Menu } from '#/ui/kit/Menu';
import { Popup } from '#/ui/kit/Popup';
import { editorCommands, focusEditor } from './editorCommands';
import styles from './FaqRichTextEditor.module.css';
import { NodeInsertForm, type InsertKind, type InsertValues } from './NodeInsertForm';

interface EditorToolbarProps {
  /** A link is being changed in a form of its own. */
  readonly disabled: boolean;
  /**
   * `file` carries what is uploaded, for the kinds `file` and `nativeVideo`. The other kinds have
   * their address in `values.field`.
   */
  readonly onInsert: (type: InsertKind, values: InsertValues, file?: File) => void;
  readonly onPicture: (file: File) => void;
}

/** What can be done to the text besides typing. */
export function EditorToolbar({ disabled, onInsert, onPicture }: EditorToolbarProps) {
  const { formatMessage } = useIntl();
  const editor = useSlateStatic();
  // The selectors return booleans, so typing renders the toolbar again only when one of them
  // flips. Without a selection there are no marks, which counts as not bold.
  const isBold = useSlateSelector((current) => Editor.marks(current)?.bold === true);
  const canUndo = useSlateSelector(({ history }) => history.undos.length > 0);
  const canRedo = useSlateSelector(({ history }) => history.redos.length > 0);
  const pictureInput = useRef<HTMLInputElement>(null);

  const choosePicture = () =>
    picturePicker.promptPicturePicker({
      inputRef: pictureInput.current,
      title: formatMessage({ id: 'console.answer.change_image' }),
      message: formatMessage({ id: 'label.select_image_source' }),
      // A picture can come as an address from the device or through the file input below; both end
      // in `onPicture`. Here it is wrapped anew under its own name and with the type image/jpeg,
      // whatever type it had.
      promptCallback: (address) =>
        deviceServices.openPicture(address, (file) =>
          onPicture(new File([file], file.name, { type: 'image/jpeg' })),
        ),
    });

  return (
    <fieldset aria-label={formatMessage({ id: 'console.answer.tools' })} className={styles.tools}>
      <ToolButton
        icon="bold"
        label={formatMessage({ id: 'console.answer.bold' })}
        disabled={disabled}
        active={isBold}
        aria-pressed={isBold}
        onClick={() => {
          // The mark is set first and the focus given back after it: pressed by keyboard, the
          // button holds the focus, and typing would not reach the text.
          editorCommands.toggleMark(editor, 'bold');
          focusEditor(editor);
        }}
      />
      <InsertMenu
        icon="link"
        label={formatMessage({ id: 'console.answer.link' })}
        disabled={disabled}
        kinds={LINKS}
        onInsert={onInsert}
      />
      <ToolButton
        icon="image"
        label={formatMessage({ id: 'console.common.image' })}
        disabled={disabled}
        onClick={choosePicture}
      />
      <ImageFileInput
        setRef={(element) => {
          pictureInput.current = element;
        }}
        handleChange={({ target }) => {
          // Only the first file counts. A choice that was cancelled leaves the list empty, and
          // nothing happens.
          const [file] = target.files ?? [];
          if (file) onPicture(file);
        }}
      />
      <InsertMenu
        icon="video camera"
        label={formatMessage({ id: 'console.answer.video' })}
        disabled={disabled}
        kinds={VIDEOS}
        onInsert={onInsert}
      />
      <ToolButton
        icon="undo"
        label={formatMessage({ id: 'console.answer.undo' })}
        disabled={disabled || !canUndo}
        onClick={() => editor.undo()}
      />
      <ToolButton
        icon="redo"
        label={formatMessage({ id: 'console.answer.redo' })}
        disabled={disabled || !canRedo}
        onClick={() => editor.redo()}
      />
    </fieldset>
  );
}

/**
 * Pairs of a kind and the id of its label, in the order of the menu. The kind is what
 * `NodeInsertForm` and `onInsert` get, so it has to be one that they know.
 */
const LINKS = [
  ['link', 'console.answer.external_link'],
  ['file', 'console.answer.file_link'],
  ['email', 'console.answer.email_link'],
] as const;

const VIDEOS = [
  ['embedVideo', 'console.answer.hosted_video'],
  ['nativeVideo', 'console.answer.upload_video'],
] as const;

interface InsertMenuProps {
  readonly icon: IconName;
  readonly label: string;
  readonly disabled: boolean;
  readonly kinds: typeof LINKS | typeof VIDEOS;
  readonly onInsert: EditorToolbarProps['onInsert'];
}

/** Asks first what to insert, then for what it needs. */
function InsertMenu({ icon, label, disabled, kinds, onInsert }: InsertMenuProps) {
  const { formatMessage } = useIntl();
  // This editor reference causes no render. Choosing a kind does, and so the form opens with the
  // text that is selected at that moment.
  const editor = useSlateStatic();
  const place = useRef<HTMLSpanElement>(null);
  const [chosen, setChosen] = useState<InsertKind>();

  const close = () => {
    setChosen(undefined);
    // The trigger comes first in the span, so the first button found is the trigger even while the
    // form is still on the page. A form closed by anything but Escape, Cancel or Done skips this
    // and leaves the focus where the person has put it.
    place.current?.querySelector('button')?.focus();
  };
  return (
    <span ref={place}>
      <Menu
        trigger={<ToolButton icon={icon} label={label} disabled={disabled} />}
        items={kinds.map(([kind, id]) => ({
          text: formatMessage({ id }),
          onSelect: () => setChosen(kind),
        }))}
      />
      {chosen && (
        <Floating
          anchor={place}
          className="popup"
          onClose={(reason) => (reason === 'escape' ? close() : setChosen(undefined))}
        >
          <NodeInsertForm
            type={chosen}
            values={{ text: editor.selection ? Editor.string(editor, editor.selection) : '' }}
            onCancel={close}
            onDone={(values, file) => {
              // Closing comes first, as it moves the focus to the trigger; after `onInsert` it
              // would take the focus away from wherever the insertion has put it. `chosen` still
              // holds the kind here, because the reset shows only in the next render.
              close();
              onInsert(chosen, values, file);
            }}
          />
        </Floating>
      )}
    </span>
  );
}

interface ToolButtonProps extends ComponentProps<typeof Button> {
  readonly label: string;
}

function ToolButton({ label, ...rest }: ToolButtonProps) {
  // The label and the mouse handler stand after `rest`, so a caller can't replace them by
  // accident.
  return (
    <Popup
      on="hover"
      placement="top start"
      trigger={
        <Button
          transparent
          {...rest}
          aria-label={label}
          // The text keeps its focus and what is selected in it.
          onMouseDown={(event) => event.preventDefault()}
        />
      }
    >
      {label}
    </Popup>
  );
}
