import { useRef, useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useConnectionTest } from '../../connection/useConnectionTest';
import { inboxActions } from '../inboxActions';
import { inboxThunks } from '../inboxCommands';
import { EMAIL_TEST_CONTEXTS, type EmailCredential } from '../records';

type TestedBox = Pick<EmailCredential, 'email_address' | 'id'>;

/** For an `InboxTestDialog`: `test.start(credential)` opens it. */
export function useInboxTest() {
  const dispatch = useAppDispatch();
  const box = useRef<TestedBox>(undefined);
  const [name, setName] = useState('');
  const test = useConnectionTest(async () => {
    if (!box.current) return false;
    const { email_address, id } = box.current;
    return dispatch(
      inboxThunks.emailTestConnection({
        emailData: { email_address, id },
        emailAccountType: EMAIL_TEST_CONTEXTS.PRIMARY,
        isOnlyTestingConnection: true,
      }),
    );
  });
  return {
    ...test,
    name,
    start: (tested: TestedBox & Pick<EmailCredential, 'name'>) => {
      box.current = tested;
      setName(tested.name);
      test.start();
    },
    close: () => {
      test.close();
      dispatch(inboxActions.emailTestConnectionClose());
    },
  };
}
