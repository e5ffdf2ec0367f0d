import { useCallback, useMemo } from 'react';
import { productThunks } from '#/catalog-admin/productCommands';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { LeaveQuestion } from '#/lumeno/admin/LeaveQuestion';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { toText } from '#/lumeno/data/toText';
import { Section } from '#/lumeno/Section';
import { Message } from '#/ui/kit/Message';
import { snowThunks } from '../snowCommands';
import { getSnowMappingProducts } from '../snowSelectors';
import { findSnowCategories } from './findSnowCategories';
import { NextCategories } from './NextCategories';
import styles from './SnowCategoryMapping.module.css';
import { SnowCategoryRow } from './SnowCategoryRow';
import { useMapping } from './useMapping';
import { useMissingChoices } from './useMissingChoices';

/** Which category and product of the connected service desk stand for each of our own categories. */
export function SnowCategoryMapping() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const {
    allSubcategories: own,
    allSubcategoriesLoaded: isKnown,
    isLoadingSubCategories: isLoading,
  } = useAppSelector(({ catalog }) => catalog);
  const { snCategories, isLoadingSnCategories } = useAppSelector(({ integration }) => integration);
  const snowProducts = useAppSelector(getSnowMappingProducts);
  const load = useLoad(useCallback(() => dispatch(loadMapping()), [dispatch]));
  // Whoever comes back quickly waits for the categories of the first visit.
  const isWaiting = load.state === 'ready' && !isKnown;
  const state = isWaiting ? (isLoading ? 'loading' : 'failed') : load.state;
  const { isDirty, getRow, choose, save, remove } = useMapping();
  useMissingChoices();

  const categories = useMemo(
    () =>
      snCategories
        .map(({ sys_id, title }) => ({ value: sys_id, text: toText(title) }))
        .toSorted((one, other) => one.text.localeCompare(other.text)),
    [snCategories],
  );
  const products = useMemo(
    () => snowProducts.map(({ id, name = '' }) => ({ value: id, text: name })),
    [snowProducts],
  );
  return (
    <>
      <Message>{formatMessage({ id: 'console.snow.map_about' })}</Message>
      <LoadFrame
        state={state}
        onRetry={load.reload}
        // Whoever chose something before the maps are there would make a second one.
        isEmpty={state === 'loading' || own.length === 0}
        empty={formatMessage({ id: 'console.snow.no_categories' })}
      >
        <Section>
          <div className={styles.headings} aria-hidden>
            <span>{formatMessage({ id: 'console.snow.own_category' })}</span>
            <span>{formatMessage({ id: 'console.snow.snow_category' })}</span>
            <span>{formatMessage({ id: 'console.snow.default_product' })}</span>
          </div>
          <ul className={styles.rows}>
            {own.map((category) => (
              <SnowCategoryRow
                key={category.id}
                category={category}
                {...getRow(category.id)}
                categories={categories}
                products={products}
                isSearching={isLoadingSnCategories}
                onChoose={(choice) => choose(category.id, choice)}
                onSave={() => save(category.id)}
                onDelete={() => remove(category.id)}
              />
            ))}
          </ul>
          <NextCategories />
        </Section>
      </LoadFrame>
      <LeaveQuestion isDirty={isDirty} />
    </>
  );
}

/** Everything on the first visit. Later only what couldn't be loaded then. */
function loadMapping(): Command<Promise<void>> {
  return async (dispatch, getState) => {
    const { catalog, integration } = getState();
    const isFirst = !catalog.allSubcategoriesLoaded;
    const needed: Promise<void>[] = [];
    if (isFirst) needed.push(dispatch(productThunks.loadAllSubCategories()));
    // The rows are there without these two; people hear of a failure from the client.
    if (isFirst || integration.snCategories.length === 0) void dispatch(findSnowCategories());
    if (isFirst || getSnowMappingProducts(getState()).length === 0) {
      dispatch(productThunks.loadSnowProducts()).catch(passOver);
    }
    if (isFirst || integration.isLoadingWorkflowMap) {
      needed.push(dispatch(snowThunks.loadServicenowWorkflowMaps()));
    }
    await Promise.all(needed);
  };
}
