import { shorten } from '#/core/utilities/shorten';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import { useFieldWiring } from '#/ui/kit/fieldWiring';
import { Icon } from '#/ui/kit/Icon';
import styles from './FileBar.module.css';
import { useFileDrop } from './useFileDrop';

interface FileBarProps {
  readonly accept: string | undefined;
  readonly disabled: boolean;
  readonly file: File | undefined;
  readonly isNameWhole: boolean;
  readonly onFile: (file: File | undefined, isFolder?: boolean) => void;
}

/** Names the chosen file. A press anywhere on it opens the file chooser; a file may be dropped on it. */
export function FileBar({ accept, disabled, file, isNameWhole, onFile }: FileBarProps) {
  const intl = useIntl();
  const wiring = useFieldWiring({});
  const { isOver, dropProps } = useFileDrop({ isDisabled: disabled, onDrop: onFile });
  const prompt = intl.formatMessage({ id: isOver ? 'ui.files.drop' : 'ui.files.select' });
  return (
    <label
      className={classNames(styles.bar, isOver && styles.over, disabled && styles.disabled)}
      {...dropProps}
    >
      <Icon name="folder" />
      {file && !isOver ? (
        <span className={classNames('filename', styles.text)} title={file.name}>
          {isNameWhole ? file.name : shorten(file.name, LONGEST_NAME, LONGEST_NAME - 3)}
        </span>
      ) : (
        <span className={classNames('placeholder', styles.text, styles.prompt)}>{prompt}</span>
      )}
      <input
        {...wiring}
        type="file"
        accept={accept}
        disabled={disabled}
        className="only-heard"
        onChange={({ target }) => {
          onFile(target.files?.[0]);
          // The browser tells of a choice only when it differs from the last one.
          target.value = '';
        }}
      />
    </label>
  );
}

const LONGEST_NAME = 20;
