import { Redirect } from '#/core/routes/Redirect';
import { useLocation } from '#/core/routes/useLocation';

/** Adds what is shown to the address of its list. */
export function NameInAddress({ id }: { readonly id: string | number | undefined }) {
  const { pathname } = useLocation();
  return <Redirect to={`${pathname.replace(/\/$/, '')}/${id}`} />;
}
