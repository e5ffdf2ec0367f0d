import { useEffect, useRef } from 'react';
import { BUNDLE_STATUS, type BundleItem } from '#/catalog/records';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Message } from '#/ui/kit/Message';
import type { BundleContent } from '../../bundleItemCommands';
import { findItemRecord } from '../../findItemRecord';
import { STATUS_WORDS } from '../../list/statusWords';
import { BundleItemPicker } from './BundleItemPicker';
import styles from './editor.module.css';

interface BundleItemEditorProps {
  readonly item: BundleItem;
  /** Its place in the bundle, from 0, and how many there are. */
  readonly place: number;
  readonly size: number;
  /** What it stands for is still on its way. */
  readonly isLoading: boolean;
  /** Another change is on its way. */
  readonly disabled: boolean;
  readonly onChoose: (content: BundleContent) => void;
  readonly onMove: (step: 1 | -1) => void;
  readonly onMakeFirst: () => void;
  readonly onDelete: () => void;
}

/** One place in a bundle: what stands there, and buttons to move or empty it. */
export function BundleItemEditor({
  item,
  place,
  size,
  isLoading,
  disabled,
  onChoose,
  onMove,
  onMakeFirst,
  onDelete,
}: BundleItemEditorProps) {
  const { formatMessage } = useIntl();
  const record = useAppSelector((state) => findItemRecord(state, item));
  const title = formatMessage({ id: 'console.bundles.item' }, { place: place + 1 });
  const name = record?.name ?? title;
  const isHidden = record !== undefined && record.status !== BUNDLE_STATUS.ACTIVE;
  const button = { basic: true, size: 'small', disabled } as const;
  return (
    <fieldset className={styles.item}>
      <legend>{title}</legend>
      <div className={styles.choice}>
        {isHidden ? (
          <HiddenRecord item={item} record={record} />
        ) : (
          <BundleItemPicker
            item={item}
            isBundle={Boolean(item.bundle)}
            isLoading={isLoading}
            disabled={disabled}
            onChoose={onChoose}
          />
        )}
      </div>
      <div className={styles.buttons}>
        {place > 0 && (
          <>
            <Button {...button} onClick={onMakeFirst}>
              {formatMessage({ id: 'console.bundles.make_first' })}
            </Button>
            <Button
              {...button}
              icon="arrow up"
              aria-label={formatMessage({ id: 'console.columns.up' }, { name })}
              onClick={() => onMove(-1)}
            />
          </>
        )}
        {place < size - 1 && (
          <Button
            {...button}
            icon="arrow down"
            aria-label={formatMessage({ id: 'console.columns.down' }, { name })}
            onClick={() => onMove(1)}
          />
        )}
        <Button {...button} negative icon="trash" onClick={onDelete}>
          {formatMessage({ id: 'label.delete' })}
        </Button>
      </div>
    </fieldset>
  );
}

interface HiddenRecordProps {
  readonly item: BundleItem;
  readonly record: NonNullable<ReturnType<typeof findItemRecord>>;
}

/** Says why people won't see an item, and leads to where that can be changed. */
function HiddenRecord({ item, record: { id, name, status = '' } }: HiddenRecordProps) {
  const { formatMessage } = useIntl();
  const path = item.bundle
    ? appRoutes.genPath('admin.bundle.detail', { bundleID: id })
    : appRoutes.genPath('admin.storefrontDesigner.detail', { productID: id });
  const words = STATUS_WORDS[status];
  return (
    <Message kind="warning" header={<Link to={path}>{name}</Link>}>
      {formatMessage(
        { id: 'console.bundles.hidden_item' },
        { status: words ? formatMessage({ id: words }) : status },
      )}
    </Message>
  );
}

interface NewBundleItemProps {
  readonly isBundle: boolean;
  readonly disabled: boolean;
  readonly onChoose: (content: BundleContent) => void;
}

/** The place for one more item. */
export function NewBundleItem(props: NewBundleItemProps) {
  const { formatMessage } = useIntl();
  const place = useRef<HTMLFieldSetElement>(null);
  const { isBundle } = props;
  useEffect(() => {
    // Whoever has pressed the button goes on here.
    place.current?.querySelector('input')?.focus();
  }, [isBundle]);
  return (
    <fieldset ref={place} className={styles.item}>
      <legend>{formatMessage({ id: 'console.bundles.new_item' })}</legend>
      <div className={styles.choice}>
        <BundleItemPicker key={String(isBundle)} {...props} />
      </div>
    </fieldset>
  );
}
