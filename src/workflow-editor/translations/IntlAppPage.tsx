import { useEffect } from 'react';
import { usePageTitle } from '#/core/routes/pageTitles';
import { passOver } from '#/core/store/passOver';
import { useAppDispatch } from '#/core/store/hooks';
import { intlThunks } from '#/i18n/intlCommands';
import styles from './IntlAppPage.module.css';
import { IntlKeyEditorModal } from './IntlKeyEditorModal';
import { IntlTaskBlocks } from './IntlTaskBlocks';
import { IntlTaskPicker } from './IntlTaskPicker';

/** Where the texts of a workflow's task get their translations. */
export function IntlAppPage() {
  usePageTitle('WF Intl');
  const dispatch = useAppDispatch();
  useEffect(() => {
    // Needed with the first text, which asks again where this has failed.
    dispatch(intlThunks.loadSupportedLanguages()).catch(passOver);
  }, [dispatch]);
  return (
    <main className={styles.page}>
      <IntlTaskPicker />
      <IntlTaskBlocks />
      <IntlKeyEditorModal />
    </main>
  );
}
