import { Redirect } from '#/core/routes/Redirect';
import { useLocation } from '#/core/routes/useLocation';

/** Adds what is shown to the address of its list, which keeps its query. */
export function NameInAddress({ id }: { readonly id: string | number | undefined }) {
  const { pathname, search } = useLocation();
  return <Redirect to={`${pathname.replace(/\/$/, '')}/${id}${search}`} />;
}
