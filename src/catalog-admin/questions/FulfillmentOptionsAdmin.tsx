/*
 * Shows the address of a product's questions and a button that opens the form for their default
 * answers. The questions come from the catalog slice and are loaded only if none are there; the
 * load writes to the store, and the selector then redraws the component. Until questions are known
 * it draws nothing, or a retry if loading failed.
 */
import { useCallback, useState } from 'react';
import { catalogThunks } from '#/catalog/catalogCommands';
import { selectEntity } from '#/core/entities/entitySelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { Button } from '#/ui/kit/Button';
import { ExternalLink } from '#/ui/text/ExternalLink';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { FulfillmentDefaultAnswersForm } from './FulfillmentDefaultAnswersForm';

interface FulfillmentOptionsAdminProps {
  readonly productID: number;
}

/** What whoever orders a product is asked, and what is answered for everybody. Nothing for a product without questions. */
export function FulfillmentOptionsAdmin({ productID }: FulfillmentOptionsAdminProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const questions = useAppSelector(({ catalog }) => catalog.fulfillmentOptions[productID]);
  const address = useAppSelector(
    (state) => selectEntity(state, 'products', productID)?.snow_url ?? '',
  );
  const [isOpen, setOpen] = useState(false);
  // Questions not yet loaded and an empty list are treated alike: both lead to a load, and neither
  // shows the button.
  const isKnown = questions !== undefined && questions.length > 0;
  // Once questions are known this resolves to true without a request.
  const { state, reload } = useLoad(
    useCallback(
      async () => isKnown || dispatch(catalogThunks.loadFulfillmentOptions(productID)),
      [dispatch, isKnown, productID],
    ),
  );
  // Stands below the hooks, which must run in the same order in every render.
  if (!isKnown) {
    return state === 'failed' ? (
      <LoadFailure header={formatMessage({ id: 'ui.shop.questions_failed' })} onTry={reload} />
    ) : null;
  }
  // Only an address that begins with http: or https: becomes a link; anything else, including an
  // empty one, stays plain text. The form is mounted only while open, so each opening loads the
  // answers anew.
  return (
    <>
      <FactList
        facts={[
          {
            label: formatMessage({ id: 'console.questions.link' }),
            value: /^https?:/.test(address) ? (
              <ExternalLink href={address}>{address}</ExternalLink>
            ) : (
              address
            ),
            isWide: true,
          },
        ]}
      />
      <Button basic onClick={() => setOpen(true)}>
        {formatMessage({ id: 'console.questions.review' })}
      </Button>
      {isOpen && (
        <FulfillmentDefaultAnswersForm productId={productID} onClose={() => setOpen(false)} />
      )}
    </>
  );
}
