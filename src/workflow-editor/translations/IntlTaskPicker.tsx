import { useState } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useCanOpen } from '#/core/routes/useCanOpen';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Field } from '#/ui/kit/Field';
import { Form } from '#/ui/kit/Form';
import { Header } from '#/ui/kit/Header';
import { Input } from '#/ui/kit/Input';
import { Message } from '#/ui/kit/Message';
import styles from './IntlAppPage.module.css';
import { wfIntlThunks } from './wfIntlCommands';
import { selectTranslatedTask } from './wfIntlSelectors';

/** Asks whose texts are to be translated, and says which task that is. */
export function IntlTaskPicker() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const task = useAppSelector(selectTranslatedTask);
  const isLoading = useAppSelector(({ wfIntl }) => wfIntl.editorTaskIsLoading);
  const canOpenEditor = useCanOpen('editor');
  const [id, setId] = useState('');
  const hint = formatMessage({ id: 'console.intl.start_hint' });
  return (
    <div className={styles.picker}>
      <Form
        onSubmit={() => {
          if (!isLoading) void dispatch(wfIntlThunks.openTask(id));
        }}
      >
        <Header as="h1" size="large" icon="globe">
          {formatMessage({ id: 'console.intl.title' })}
        </Header>
        <Field label={formatMessage({ id: 'console.intl.task_id' })}>
          <Input
            placeholder="<id>"
            value={id}
            onChange={(event) => setId(event.target.value)}
            action={
              <Button type="submit" positive loading={isLoading}>
                {formatMessage({ id: 'console.intl.go' })}
              </Button>
            }
          />
        </Field>
      </Form>
      {task ? (
        <Message icon={null} header={task.name} className={styles.address}>
          <div>{formatMessage({ id: 'console.intl.url' }, { url: task.url })}</div>
          <div>{formatMessage({ id: 'console.intl.eid' }, { eid: task.eid ?? '' })}</div>
        </Message>
      ) : (
        <Message icon="check circle" header={formatMessage({ id: 'console.intl.start' })}>
          {canOpenEditor ? <Link to={appRoutes.genPath('editor')}>{hint}</Link> : hint}
        </Message>
      )}
    </div>
  );
}
