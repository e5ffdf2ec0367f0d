import { createHashHistory } from 'history';
import { useState, type ReactNode } from 'react';
import { AppRouter } from '#/core/routes/AppRouter';
import { NavLink } from '#/core/routes/NavLink';
import { useRouter } from '#/core/routes/routerContext';
import { IntlProvider, useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { ButtonChoice } from '#/ui/kitPage/ButtonChoice';
import { LANGUAGES, type ExampleLocale } from '#/ui/kitPage/languages';
import { AdminStructure } from '../admin/AdminStructure';
import { Flex } from '../Flex';
import type { DataDisplayEntry } from '../records';
import { useBootstrapStart } from '../standAlone/authentication/AuthContext';
import { Authentication } from '../standAlone/authentication/Authentication';
import { useTenant } from '../standAlone/authentication/TenantContext';
import { DataDisplayFromOptions } from '../standAlone/recordPages/DataDisplayFromOptions';
import { SectionDetail } from '../standAlone/recordPages/SectionDetail';
import { SectionList } from '../standAlone/recordPages/SectionList';

const history = createHashHistory();
const TEXTS = '/api/common/v0.1/localization/';
const SEARCHED = ['key', 'text'];
const COLUMNS = ['key', 'language', 'text'];

/**
 * The company's own texts, for whoever signs in: `lumeno.html#/records`, or `lumeno.html?devtools#/records` with a look
 * into what was read. For development and tests.
 */
export function RecordsExample() {
  const [locale, setLocale] = useState<ExampleLocale>('en-us');
  return (
    <IntlProvider locale={locale}>
      <AppRouter history={history}>
        <Authentication hasDevtools={window.location.search === '?devtools'}>
          <Frame
            languages={
              <ButtonChoice
                aria-label="Language"
                options={LANGUAGES}
                value={locale}
                onChange={setLocale}
              />
            }
          />
        </Authentication>
      </AppRouter>
    </IntlProvider>
  );
}

function Frame({ languages }: { readonly languages: ReactNode }) {
  const { formatMessage } = useIntl();
  const { logout } = useBootstrapStart();
  const { title } = useWords();
  const { name = '', theme } = useTenant();
  return (
    <AdminStructure
      theme={theme}
      header={
        <AdminStructure.Header
          title={name}
          post={
            <Flex vAlign="center" fluid={false}>
              {languages}
              <Button
                basic
                icon="sign out"
                aria-label={formatMessage({ id: 'label.Logout' })}
                onClick={() => void logout?.()}
              />
            </Flex>
          }
        />
      }
      nav={
        <AdminStructure.Nav
          aria-label={name}
          links={[{ label: title, linkComponent: NavLink, linkComponentProps: { to: '/records' } }]}
        />
      }
    >
      <AdminStructure.Main>
        <DataDisplayFromOptions endpointUrl={TEXTS}>
          <Pages />
        </DataDisplayFromOptions>
      </AdminStructure.Main>
    </AdminStructure>
  );
}

function Pages({ dataDisplay }: { readonly dataDisplay?: readonly DataDisplayEntry[] }) {
  const { history: router, location } = useRouter();
  const { title, add } = useWords();
  const common = { endpointUrl: TEXTS, dataDisplay, uniqueIdAttribute: 'id', pageTitleSub: title };
  if (location.pathname === '/records/new')
    return <SectionDetail {...common} path="/records/new" />;
  if (location.pathname !== '/records') {
    return <SectionDetail {...common} path="/records/:id" titleParam="key" />;
  }
  return (
    <SectionList
      {...common}
      pageTitle={title}
      pageTitleSub={undefined}
      actions={[{ label: add, onClick: () => router.push('/records/new') }]}
      basicSearchParams={SEARCHED}
      initialDisplayParams={COLUMNS}
      truncateColumns={60}
    />
  );
}

const WORDS = {
  en: { title: 'Own texts', add: 'New text' },
  de: { title: 'Eigene Texte', add: 'Neuer Text' },
};

function useWords() {
  return useIntl().locale === 'de' ? WORDS.de : WORDS.en;
}
