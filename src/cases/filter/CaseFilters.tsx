import { useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { UserSelectModal } from '#/people/pickers/UserSelectModal';
import { FilterFrame } from '#/ui/filter/FilterFrame';
import { Button } from '#/ui/kit/Button';
import { lateModule } from '#/ui/kit/lateModule';
import type { CasesFilterState } from '../casesFilterState';
import { FIRST_SELECTIONS, forgetTeam } from './caseFilterSelections';

interface CaseFiltersProps {
  readonly teamId: number;
  /** How many cases fit. */
  readonly count: number;
  readonly isNewCaseDisabled: boolean;
  /** Hears of all selections together, once nobody has changed them for a moment. */
  readonly onChange: (selections: CasesFilterState) => void;
  readonly onNewCase: (authorId: number, locationId: number | null) => void;
}

const useLateBody = lateModule(() => import('./CaseFilterBody'));
const PAUSE = 400;

/** The filter above the list of cases, and beside it the way to a new case. */
export function CaseFilters(props: CaseFiltersProps) {
  const { teamId, count, isNewCaseDisabled, onChange, onNewCase } = props;
  const { formatMessage } = useIntl();
  const [isOpen, setOpen] = useState(false);
  const [{ selections, seenTeam, pause }, setState] = useState({
    selections: FIRST_SELECTIONS,
    seenTeam: teamId,
    pause: PAUSE,
  });
  const body = useLateBody(isOpen);
  if (seenTeam !== teamId) {
    setState({ selections: forgetTeam(selections), seenTeam: teamId, pause: 0 });
  }

  const report = useEffectEvent(() => onChange(selections));
  useEffect(() => {
    const timer = setTimeout(() => report(), pause);
    return () => clearTimeout(timer);
  }, [selections, pause]);

  return (
    <FilterFrame
      id="filterButton"
      label={formatMessage({ id: 'label.case_filters' })}
      filteredCount={count}
      filteredCountLabel={formatMessage({ id: 'ui.cases.counted' }, { count })}
      action={
        <UserSelectModal
          trigger={
            <Button basic disabled={isNewCaseDisabled}>
              {formatMessage({ id: 'label.new_case' })}
            </Button>
          }
          header={formatMessage({ id: 'label.whos_request_for' })}
          isSearchable
          onUserSelect={({ userID, locationID }) => onNewCase(userID, locationID)}
        />
      }
      isOpen={isOpen}
      onOpenChange={setOpen}
    >
      {body && (
        <body.CaseFilterBody
          selections={selections}
          onChange={(fields) =>
            setState({ selections: { ...selections, ...fields }, seenTeam, pause: PAUSE })
          }
        />
      )}
    </FilterFrame>
  );
}
