import { formActions } from '#/core/forms/formActions';
import { getFormValues, isFormSubmitting, isFormValid } from '#/core/forms/formSelectors';
import type { FormValues } from '#/core/forms/formRecord';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { ConnectionTestDialog } from '../connection/ConnectionTestDialog';
import { useConnectionTest } from '../connection/useConnectionTest';

interface ConnectionTesterProps {
  /** Holds what is tested. */
  readonly form: string;
  readonly test: (values: FormValues) => Promise<boolean>;
}

const WORDS = {
  running: 'console.sources.testing',
  passed: 'console.sources.passed',
  failed: 'console.sources.failed',
} as const;

/** Tries what is typed, and offers to save what has worked. */
export function ConnectionTester({ form, test }: ConnectionTesterProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const values = useAppSelector((state) => getFormValues(state, form));
  const canTest = useAppSelector(
    (state) => isFormValid(state, form) && !isFormSubmitting(state, form),
  );
  const { isOpen, result, start, close } = useConnectionTest(() => test(values));
  const save = () => {
    close();
    dispatch(formActions.requestSubmit(form));
  };
  return (
    <>
      <Button basic icon="plug" disabled={!canTest} onClick={start}>
        {formatMessage({ id: 'console.sources.test' })}
      </Button>
      <ConnectionTestDialog
        open={isOpen}
        onClose={close}
        title={formatMessage({ id: 'console.sources.test_title' })}
        result={result}
        actions={
          <>
            <Button basic onClick={close}>
              {formatMessage({ id: 'label.close' })}
            </Button>
            {result === 'passed' && (
              <Button primary onClick={save}>
                {formatMessage({ id: 'console.sources.save' })}
              </Button>
            )}
          </>
        }
      >
        {formatMessage({ id: WORDS[result] })}
      </ConnectionTestDialog>
    </>
  );
}
