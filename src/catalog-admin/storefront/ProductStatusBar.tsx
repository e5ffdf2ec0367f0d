import { PRODUCT_STATUSES } from '#/catalog/records';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import styles from './storefront.module.css';

interface ProductStatusBarProps {
  /** Absent for a product that isn't there yet. */
  readonly status?: string;
  /** The status that is just being given. */
  readonly saving?: string;
  /** Something is missing or wrong: it can't be published as it is. */
  readonly isIncomplete: boolean;
  readonly onSave: (status: string) => void;
}

const { ACTIVE, ARCHIVED, DRAFT, INACTIVE } = PRODUCT_STATUSES;

/** Puts a product away or takes it out again, and publishes it or not; or creates it as one or the other. */
export function ProductStatusBar({ status, saving, isIncomplete, onSave }: ProductStatusBarProps) {
  const { formatMessage } = useIntl();
  const isNew = status === undefined;
  const buttons = [
    isNew || status === ARCHIVED
      ? ({ next: DRAFT, text: 'label.draft', isOff: isNew && isIncomplete } as const)
      : ({ next: ARCHIVED, text: 'label.archive', isOff: false } as const),
    status === ACTIVE
      ? ({ next: INACTIVE, text: 'label.unpublish', isOff: isIncomplete } as const)
      : ({ next: ACTIVE, text: 'label.publish', isOff: isIncomplete } as const),
  ];
  return buttons.map(({ next, text, isOff }, place) => (
    <Button
      // The pressed one keeps the focus, whatever it does next.
      key={place}
      primary={next === ACTIVE}
      basic={next !== ACTIVE}
      loading={saving === next}
      disabled={saving === undefined ? isOff : saving !== next}
      onClick={() => onSave(next)}
    >
      <span className={styles.status}>{formatMessage({ id: text })}</span>
    </Button>
  ));
}
