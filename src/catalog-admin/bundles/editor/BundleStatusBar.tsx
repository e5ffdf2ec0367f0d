import { BUNDLE_STATUS } from '#/catalog/records';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';

interface BundleStatusBarProps {
  /** Absent for a bundle that isn't there yet. */
  readonly status?: string;
  readonly isNew?: boolean;
  /** The status that is just being given. */
  readonly saving?: string;
  readonly onSave: (status: string) => void;
}

const { ACTIVE, ARCHIVED, DRAFT, INACTIVE } = BUNDLE_STATUS;

/** Gives a bundle another status, or creates it with one. */
export function BundleStatusBar({ status, isNew = false, saving, onSave }: BundleStatusBarProps) {
  const { formatMessage } = useIntl();
  const buttons = [
    !isNew && status === DRAFT
      ? ({ next: ARCHIVED, text: 'label.archive' } as const)
      : ({ next: DRAFT, text: 'label.draft' } as const),
    status === ACTIVE
      ? ({ next: INACTIVE, text: 'label.inactive' } as const)
      : ({ next: ACTIVE, text: 'label.publish' } as const),
  ];
  return buttons.map(({ next, text }, place) => (
    <Button
      // The pressed one keeps the focus, whatever it does next.
      key={place}
      primary={next === ACTIVE}
      basic={next !== ACTIVE}
      loading={saving === next}
      disabled={saving !== undefined && saving !== next}
      onClick={() => onSave(next)}
    >
      {formatMessage({ id: text })}
    </Button>
  ));
}
