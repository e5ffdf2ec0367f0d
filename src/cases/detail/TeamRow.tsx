/*
 * Shows the team of a case and, where it may change, the button for that. A click goes through
 * onOpen, which decides whether the dialog opens; the dialog is a module imported on demand, and
 * it hands the chosen team to onChange.
 */
import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { lateModule } from '#/ui/kit/lateModule';
import { CaseRow } from './CaseRow';

interface TeamRowProps {
  readonly name: string | undefined;
  readonly isBusy?: boolean;
  /** Runs before the dialog opens, and may keep it closed. */
  readonly onOpen?: (open: () => void) => void;
  /** Nothing for a case that stays where it is. */
  readonly onChange?: (teamId: number) => void;
}

/**
 * Made once for the module and not per render. What the hook gives is empty until the import is
 * there, hence the check before the dialog is drawn.
 */
const useLateDialog = lateModule(() => import('./ServiceTeamSelect'));

/** Whose case it is. */
export function TeamRow({ name, isBusy, onOpen = (open) => open(), onChange }: TeamRowProps) {
  const { formatMessage } = useIntl();
  // The count is the key of the dialog. Opening raises it, so an earlier choice and search text
  // are gone; closing leaves it, so the same dialog gets to close.
  const [{ isOpen, count }, setOpening] = useState({ isOpen: false, count: 0 });
  const late = useLateDialog(isOpen);
  return (
    <CaseRow
      label={formatMessage({ id: 'label.team' })}
      actions={
        onChange && (
          <Button
            transparent
            size="small"
            aria-haspopup="dialog"
            loading={isBusy}
            onClick={() => onOpen(() => setOpening({ isOpen: true, count: count + 1 }))}
          >
            {formatMessage({ id: 'label.change_team' })}
          </Button>
        )
      }
    >
      {name}
      {late && onChange && (
        <late.ServiceTeamSelect
          key={count}
          open={isOpen}
          header={formatMessage({ id: 'label.assign_this_ticket' })}
          onTeamSelect={onChange}
          onClose={() => setOpening({ isOpen: false, count })}
        />
      )}
    </CaseRow>
  );
}
