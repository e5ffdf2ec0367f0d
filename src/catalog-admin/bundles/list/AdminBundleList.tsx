import { useCallback } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { Button } from '#/ui/kit/Button';
import { bundleThunks } from '../../bundleCommands';
import { CatalogAdminList } from '../../list/CatalogAdminList';
import { useCatalogList, type CatalogQuery } from '../../list/useCatalogList';
import { BUNDLE_KINDS, type BundleKind } from '../../records';
import { KIND_WORDS } from '../bundleKinds';
import { BundleCard } from './BundleCard';

type ListProps = RouteViewProps<'admin.bundle.list'>;

const PER_PAGE = 24;

export function AdminBundleList(props: ListProps) {
  return <BundleList {...props} kind={BUNDLE_KINDS.BUNDLE} />;
}

export function AdminRoleBundleList(props: ListProps) {
  return <BundleList {...props} kind={BUNDLE_KINDS.ROLE_BUNDLE} />;
}

function BundleList({ kind, location, params }: ListProps & { readonly kind: BundleKind }) {
  const { formatMessage } = useIntl();
  const { context, create, list: route, title } = KIND_WORDS[kind];
  const list = useCatalogList({
    context,
    location,
    page: params.page,
    perPage: PER_PAGE,
    genPath: (page) => appRoutes.genPath(route, { page }),
    load: useCallback(
      (query: CatalogQuery) => bundleThunks.searchBundles({ kind, ...query }),
      [kind],
    ),
  });
  const name = formatMessage({ id: title });
  return (
    <ConsolePage
      title={name}
      actions={
        <Button primary icon="add" render={<Link to={appRoutes.genPath(create)} />}>
          {formatMessage({ id: 'console.bundles.create' })}
        </Button>
      }
    >
      <CatalogAdminList list={list} label={name} hasStatuses>
        {list.answer?.results.map((bundle) => (
          <BundleCard key={bundle.id} bundle={bundle} />
        ))}
      </CatalogAdminList>
    </ConsolePage>
  );
}
