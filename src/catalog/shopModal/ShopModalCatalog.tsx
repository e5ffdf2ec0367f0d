/*
 * Switches between a search and the product opened from it, within the same space. What is typed
 * goes up to ShopModalCatalog at once and, after a pause, to the store, from which the results,
 * the loading state and the error come back. Opening a result sets its id and replaces the search;
 * going back clears the id.
 */
import { debounce } from 'es-toolkit/function';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { ProductSearchResult } from '#/search/results/ProductSearchResult';
import { Button } from '#/ui/kit/Button';
import { Input } from '#/ui/kit/Input';
import { List } from '#/ui/kit/List';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import { ProductView } from '../shop/ProductView';
import styles from './ShopModalCatalog.module.css';
import { shopSearchThunks } from './shopSearchCommands';

/**
 * Milliseconds without typing before a search starts. With keys at 0, 100 and 200 there is one
 * search, at 500.
 */
const PAUSE = 300;

/** A search for products, and in its place the one that somebody has opened. */
export function ShopModalCatalog({ onOpenCart }: { readonly onOpenCart: () => void }) {
  const { formatMessage } = useIntl();
  // Held here and not in ProductSearch, which is unmounted while a product is open. So the text is
  // still there on the way back.
  const [text, setText] = useState('');
  const [openId, setOpenId] = useState<number>();
  if (openId === undefined) {
    return <ProductSearch text={text} onType={setText} onOpen={setOpenId} />;
  }
  return (
    <div className={styles.product}>
      <ProductView
        productId={openId}
        drawHeader={(product) => <h3 className={styles.name}>{product?.name}</h3>}
        onOpenCart={onOpenCart}
        back={
          <Button basic onClick={() => setOpenId(undefined)}>
            {formatMessage({ id: 'label.back' })}
          </Button>
        }
      />
    </div>
  );
}

interface ProductSearchProps {
  readonly text: string;
  readonly onType: (text: string) => void;
  readonly onOpen: (productId: number) => void;
}

function ProductSearch({ text, onType, onOpen }: ProductSearchProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { error, isLoading, results } = useAppSelector(({ shopModal }) => shopModal);
  // Blank text is never searched for but clears the results. The button for another try calls this
  // directly, without the pause.
  const search = useCallback(
    (term: string) => {
      if (term.trim()) dispatch(shopSearchThunks.search(term)).catch(passOver);
      else dispatch(shopSearchThunks.reset());
    },
    [dispatch],
  );
  // One debounced function has to last through all renders. A new one for each render would have a
  // timer of its own, and every key would start a search.
  const searchLater = useMemo(() => debounce(search, PAUSE), [search]);
  // Opening a product or closing the dialog drops a search that is still waiting, which would
  // otherwise write to the store afterwards.
  useEffect(() => () => searchLater.cancel(), [searchLater]);

  const placeholder = formatMessage({ id: 'label.search_catalog_item' });
  return (
    <>
      <Input
        type="search"
        icon="search"
        iconAtStart
        fluid
        loading={isLoading}
        maxLength={200}
        autoComplete="off"
        aria-label={placeholder}
        placeholder={placeholder}
        value={text}
        onChange={(event) => {
          // The field shows this value, so it can't wait for the pause.
          onType(event.target.value);
          searchLater(event.target.value);
        }}
      />
      {error && !isLoading ? (
        <p className={styles.note} role="alert">
          {formatMessage({ id: 'ui.search.failed' })}
          <TryAgainButton size="small" onTry={() => search(text)} />
        </p>
      ) : (
        results?.length === 0 && (
          <p className={styles.note}>{formatMessage({ id: 'message.no_matching_results' })}</p>
        )
      )}
      <List className={styles.results}>
        {results?.map((result) => (
          <ProductSearchResult
            key={result.pk}
            result={result}
            userInput={text.trim()}
            onClick={() => onOpen(result.pk)}
          />
        ))}
      </List>
    </>
  );
}
