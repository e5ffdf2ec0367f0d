import { useIntl } from '#/i18n/useIntl';
import { Icon } from '#/ui/kit/Icon';
import styles from './Tick.module.css';

/** A box for reading, ticked or not. */
export function Tick({ isOn }: { readonly isOn: boolean }) {
  const { formatMessage } = useIntl();
  return (
    <span className={styles.tick} data-checked={isOn || undefined}>
      {isOn ? (
        <Icon name="check" title={formatMessage({ id: 'message.yes' })} />
      ) : (
        <span className="only-heard">{formatMessage({ id: 'message.no' })}</span>
      )}
    </span>
  );
}

/** Any value but nothing, an empty text and 0 counts as ticked; a text shows beside the box. */
export function showTick(value: unknown) {
  return (
    <>
      <Tick isOn={Boolean(value)} />
      {typeof value === 'string' && ` ${value}`}
    </>
  );
}
