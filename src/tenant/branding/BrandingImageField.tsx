/*
 * Shows one picture in one of three ways, chosen by its value and by the accepted kinds. A File or
 * a saved image appears as a thumbnail with a button to remove it; otherwise there is a file
 * chooser, or a text area for SVG source. The value belongs to the caller: removing reports an
 * empty one, and once that comes back as the value, the chooser or the text area takes the
 * thumbnail's place.
 */
import { useEffect, useMemo } from 'react';
import { getFileNameFromUrl } from '#/core/utilities/getFileNameFromUrl';
import { useIntl } from '#/i18n/useIntl';
import type { MessageId } from '#/i18n/messageIds';
import { FileUploadField } from '#/ui/files/FileUploadField';
import { Button } from '#/ui/kit/Button';
import { Field } from '#/ui/kit/Field';
import { TextArea } from '#/ui/kit/TextArea';
import styles from './BrandingImageField.module.css';
import type { ImageValue } from './brandingValues';

interface BrandingImageFieldProps {
  readonly label: MessageId;
  readonly hint?: MessageId;
  readonly value: ImageValue;
  /** The kinds of files to choose from. Without them the picture is pasted as the source text of an SVG. */
  readonly accept?: string;
  readonly onChange: (value: File | string | null) => void;
}

/** One picture of the company: the one that is there, or how to get a new one in its place. */
export function BrandingImageField({
  label: labelId,
  hint: hintId,
  value,
  accept,
  onChange,
}: BrandingImageFieldProps) {
  const { formatMessage } = useIntl();
  const label = formatMessage({ id: labelId });
  const hint = hintId && formatMessage({ id: hintId });
  // Null is an object to typeof as well, hence the second test. Pasted source is a string and goes
  // on to the text area, where it can still be edited.
  if (typeof value === 'object' && value !== null) {
    return (
      <Field label={label} hint={hint}>
        <ChosenImage value={value} label={label} onRemove={() => onChange(accept ? null : '')} />
      </Field>
    );
  }
  if (accept) {
    return (
      <div className="field">
        <FileUploadField
          label={label}
          description={hint}
          accept={accept}
          isForm={false}
          isSubmitAvailable={false}
          onFileChange={(file) => onChange(file ?? null)}
        />
      </div>
    );
  }
  return (
    <Field label={label} hint={hint}>
      <TextArea
        rows={10}
        spellCheck={false}
        className={styles.source}
        value={value ?? ''}
        onChange={(event) => onChange(event.target.value)}
      />
    </Field>
  );
}

interface ChosenImageProps {
  readonly value: Exclude<ImageValue, string | null>;
  readonly label: string;
  readonly onRemove: () => void;
}

function ChosenImage({ value, label, onRemove }: ChosenImageProps) {
  const { formatMessage } = useIntl();
  const file = value instanceof File ? value : undefined;
  // Kept for as long as the file is the same, or each render would make another address for it.
  const fileAddress = useMemo(() => file && URL.createObjectURL(file), [file]);
  // An object address holds its file in memory until it is revoked, which happens here when
  // another file comes or the thumbnail goes.
  useEffect(() => {
    if (!fileAddress) return undefined;
    return () => URL.revokeObjectURL(fileAddress);
  }, [fileAddress]);
  const saved = value instanceof File ? undefined : value;
  // An empty svg has to fall through to the image, which the ?? operator wouldn't do.
  const address = fileAddress ?? (saved?.svg || saved?.image || undefined);
  // Here the image goes before the svg, the other way round than for the thumbnail. A slash at the
  // end would leave no name after it, so it is cut off first.
  const name =
    file?.name ?? getFileNameFromUrl((saved?.image || saved?.svg || '').replace(/\/$/, ''));
  return (
    <div className={styles.chosen}>
      <img src={address} alt="" className={styles.thumbnail} />
      <b className={styles.name}>{name}</b>
      <Button
        basic
        negative
        icon="trash"
        aria-label={formatMessage({ id: 'ui.common.remove' }, { name: label })}
        onClick={onRemove}
      />
    </div>
  );
}
