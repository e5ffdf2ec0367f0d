import { configureStore } from '@reduxjs/toolkit';
import { createHashHistory } from 'history';
import { useContext, useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { formReducer } from '#/core/forms/formState';
import { AppRouter } from '#/core/routes/AppRouter';
import { NavLink } from '#/core/routes/NavLink';
import { useLocation } from '#/core/routes/useLocation';
import { IntlProvider } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { ButtonChoice } from '#/ui/kitPage/ButtonChoice';
import { LANGUAGES, type ExampleLocale } from '#/ui/kitPage/languages';
import { Flex } from '../../Flex';
import { AdminStructure } from '../../admin/AdminStructure';
import { AdminStructureContext } from '../../admin/AdminStructureContext';
import type { IconName } from '#/ui/kit/icons';
import { DashboardExample } from './DashboardExample';
import { FiguresExample } from './FiguresExample';
import { FilterExample } from './FilterExample';
import { ListExample } from './ListExample';
import { RecordExample } from './RecordExample';
import { useWords } from './words';

const history = createHashHistory();
/** Runs what menus do, and keeps what is typed into forms; the examples keep their records themselves. */
const store = configureStore({ reducer: { form: formReducer } });
const THEME = { color: { primary: '#2f5bd7', secondary: '#1b2f66' } };

/** Each kind of console page, whole and in its frame: `lumeno.html#/locations`. For development and tests. */
export function ConsoleExample() {
  const [locale, setLocale] = useState<ExampleLocale>('en-us');
  return (
    <Provider store={store}>
      {' '}
      <IntlProvider locale={locale}>
        <AppRouter history={history}>
          <AdminStructure
            theme={THEME}
            header={<Bar locale={locale} onLocale={setLocale} />}
            nav={<Navigation />}
          >
            <AdminStructure.Main>
              <Page />
            </AdminStructure.Main>
          </AdminStructure>
        </AppRouter>
      </IntlProvider>
    </Provider>
  );
}

function Page() {
  const { pathname } = useLocation();
  if (pathname.startsWith('/figures')) return <FiguresExample />;
  if (pathname.startsWith('/dashboard')) return <DashboardExample />;
  if (pathname.startsWith('/filter')) return <FilterExample />;
  return pathname.startsWith('/locations/1') ? <RecordExample /> : <ListExample />;
}

interface BarProps {
  readonly locale: ExampleLocale;
  readonly onLocale: (locale: ExampleLocale) => void;
}

function Bar({ locale, onLocale }: BarProps) {
  const { company } = useWords();
  const location = useLocation();
  const { isSizeMedium, menuNav } = useContext(AdminStructureContext);
  const setOpen = menuNav?.setOpen;
  useEffect(() => setOpen?.(false), [location, setOpen]);
  return (
    <AdminStructure.Header
      title={company}
      post={
        <Flex vAlign="center" fluid={false}>
          <ButtonChoice
            aria-label="Language"
            options={LANGUAGES}
            value={locale}
            onChange={onLocale}
          />
          {isSizeMedium && (
            <Button
              transparent
              icon="bars"
              aria-label="Menu"
              aria-expanded={menuNav?.isOpen}
              onClick={() => setOpen?.(!menuNav?.isOpen)}
            />
          )}
        </Flex>
      }
    />
  );
}

function Navigation() {
  const words = useWords();
  const link = (label: string, to: string, icon?: IconName) => ({
    label,
    icon,
    linkComponent: NavLink,
    linkComponentProps: { to, exact: to.includes('?') },
  });
  return (
    <AdminStructure.Nav
      aria-label={words.company}
      links={[
        link(words.locations, '/locations', 'home'),
        link(words.figures, '/figures', 'tasks'),
        link(words.dashboard, '/dashboard', 'tasks'),
        link(words.filter, '/filter', 'search'),
        {
          label: words.temporary,
          icon: 'configure',
          links: [
            link(words.loading, '/locations?state=loading'),
            link(words.failed, '/locations?state=failed'),
            link(words.empty, '/locations?state=ready'),
          ],
        },
      ]}
    />
  );
}
