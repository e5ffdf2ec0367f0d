import { useRef, useState } from 'react';
import { deviceServices } from '#/backend/shells/deviceServices';
import { picturePicker } from '#/backend/shells/picturePicker';
import { useIntl } from '#/i18n/useIntl';
import { ImageFileInput } from '#/ui/files/ImageFileInput';
import { Button } from '#/ui/kit/Button';
import { lateModule } from '#/ui/kit/lateModule';
import { LineField } from './LineField';
import styles from './lines.module.css';
import { createLine, useEditedLines } from './useEditedLines';

export interface LinesEditorProps {
  /** Each line has to say something. */
  readonly isRequired?: boolean;
  /** More signs can't be typed; 0 for no limit. A line that is longer already can be shortened. */
  readonly maxLength?: number;
  readonly placeholder?: string;
  readonly rows?: number;
  readonly readOnly?: boolean;
  /** The case out of whose conversation lines can be taken. */
  readonly caseId?: number;
  /** Adds a picked file to the lines. */
  readonly onAttach: (file: File) => void;
  readonly isAttaching?: boolean;
  /** Something was entered, moved or taken away. */
  readonly onDirty?: () => void;
}

const useMessagePicker = lateModule(() => import('./MessagePicker'));

/** The lines of one answer, in the order in which the agent says them. */
export function LinesEditor({
  isRequired = false,
  maxLength = 0,
  placeholder,
  rows,
  readOnly = false,
  caseId,
  onAttach,
  isAttaching,
  onDirty,
}: LinesEditorProps) {
  const { lines, update, addTexts } = useEditedLines();
  const [newest, setNewest] = useState<string>();
  const [isPicking, setPicking] = useState(false);
  const picker = useMessagePicker(isPicking);

  const buttons = !readOnly && (
    <LineButtons
      isAttaching={isAttaching}
      onAdd={() => {
        const line = createLine('');
        setNewest(line.key);
        update((known) => [...known, line]);
      }}
      onAttach={(file) => {
        onAttach(file);
        onDirty?.();
      }}
      onPick={caseId ? () => setPicking(true) : undefined}
    />
  );
  return (
    <div className={styles.editor}>
      {buttons}
      {lines.map((line, index) => (
        <LineField
          key={line.key}
          line={line}
          number={index + 1}
          count={lines.length}
          isRequired={isRequired}
          placeholder={placeholder}
          rows={rows}
          readOnly={readOnly}
          hasFocusFirst={line.key === newest}
          onChange={(value) => {
            if (maxLength > 0 && isTooLong(value, line.value, maxLength)) return;
            update((known) => known.map((one) => (one.key === line.key ? { ...one, value } : one)));
            onDirty?.();
          }}
          onToggle={() => {
            update((known) =>
              known.map((one) => (one.key === line.key ? { ...one, isOff: !one.isOff } : one)),
            );
            onDirty?.();
          }}
          onMove={(step) => {
            update((known) => {
              const place = known.findIndex(({ key }) => key === line.key);
              const others = known.toSpliced(place, 1);
              return step
                ? others.toSpliced(place + step, 0, ...known.slice(place, place + 1))
                : others;
            });
            onDirty?.();
          }}
        />
      ))}
      {lines.length > 2 && buttons}
      {picker && caseId && (
        <picker.MessagePicker
          isOpen={isPicking}
          caseId={caseId}
          onClose={() => setPicking(false)}
          onPick={(values) => {
            addTexts(values);
            onDirty?.();
          }}
        />
      )}
    </div>
  );
}

function isTooLong(text: unknown, before: unknown, maxLength: number): boolean {
  const length = typeof before === 'string' ? before.length : 0;
  return typeof text === 'string' && text.length > maxLength && text.length >= length;
}

interface LineButtonsProps {
  readonly isAttaching?: boolean;
  readonly onAdd: () => void;
  readonly onAttach: (file: File) => void;
  readonly onPick?: () => void;
}

function LineButtons({ isAttaching, onAdd, onAttach, onPick }: LineButtonsProps) {
  const { formatMessage } = useIntl();
  const input = useRef<HTMLInputElement>(null);
  const attach = () =>
    picturePicker.promptPicturePicker({
      inputRef: input.current,
      title: formatMessage({ id: 'console.answer.change_image' }),
      message: formatMessage({ id: 'label.select_image_source' }),
      promptCallback: (address) =>
        deviceServices.openPicture(address, (file) =>
          onAttach(new File([file], file.name, { type: 'image/jpeg' })),
        ),
    });
  return (
    <div className={styles.buttons}>
      <Button basic size="small" icon="add" onClick={onAdd}>
        {formatMessage({ id: 'console.teach.add_text' })}
      </Button>
      <Button basic size="small" icon="attach" loading={isAttaching} onClick={attach}>
        {formatMessage({ id: 'console.teach.attach' })}
      </Button>
      <ImageFileInput
        accept="*"
        setRef={(element) => {
          input.current = element;
        }}
        handleChange={({ target }) => {
          const [file] = target.files ?? [];
          if (file) onAttach(file);
        }}
      />
      {onPick && (
        <Button basic size="small" icon="chat" aria-haspopup="dialog" onClick={onPick}>
          {formatMessage({ id: 'console.teach.from_chat' })}
        </Button>
      )}
    </div>
  );
}
