import type { ComponentType, MouseEvent } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { useLocation } from '#/core/routes/useLocation';
import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import { List } from '#/ui/kit/List';
import { useListBeginning } from '#/ui/movement/useListBeginning';
import { getResultPath } from '../getResultPath';
import { APP_MODELS, type ResultsByModel, type SearchResult } from '../records';
import type { SearchContext } from '../searchContexts';
import { withQuery } from '../withQuery';
import { CaseSearchResult } from './CaseSearchResult';
import { DirectChatSearchResult } from './DirectChatSearchResult';
import { EquipmentSearchResult } from './EquipmentSearchResult';
import { ProductSearchResult } from './ProductSearchResult';
import type { ResultLineProps } from './resultLine';
import { ScopedChatSearchResult } from './ScopedChatSearchResult';
import { UserSearchResult } from './UserSearchResult';

const LINES: {
  readonly [Model in keyof ResultsByModel]: ComponentType<ResultLineProps<ResultsByModel[Model]>>;
} = {
  [APP_MODELS.USER]: UserSearchResult,
  [APP_MODELS.CATALOG_PRODUCT]: ProductSearchResult,
  [APP_MODELS.EQUIPMENT]: EquipmentSearchResult,
  [APP_MODELS.DIRECT_CHAT_CHANNEL]: DirectChatSearchResult,
  [APP_MODELS.SCOPED_CHAT_CHANNEL]: ScopedChatSearchResult,
  [APP_MODELS.CASES]: CaseSearchResult,
};

interface ResultListProps {
  readonly context: SearchContext;
  readonly results: readonly SearchResult[];
  readonly userInput: string;
  readonly onChoose?: (event: MouseEvent<HTMLElement>) => void;
}

/** What was found, each as a link to its page if that exists. */
export function ResultList({ context, results, userInput, onChoose }: ResultListProps) {
  const { pathname } = useLocation();
  const viewerId = useAppSelector(getCurrentUserId);
  const Line = LINES[context.appModel as keyof ResultsByModel] as
    | ComponentType<ResultLineProps<SearchResult>>
    | undefined;
  // Beside the list stands its first entry as long as the address names none.
  const isFirstShown =
    context.isFullResultsMode && pathname === appRoutes.genPath(context.dotExpression, {} as never);
  const { beginning, end } = useListBeginning(results, 20);
  return (
    <>
      <List>
        {Line &&
          beginning.map((result, index) => {
            const path = getResultPath(context, result, viewerId);
            const to = path && (context.isFullResultsMode ? withQuery(path, userInput) : path);
            return (
              <Line
                key={result.pk}
                result={result}
                userInput={userInput}
                to={to}
                active={path ? path === pathname : undefined}
                activeEmpty={path !== undefined && isFirstShown && index === 0}
                onClick={to ? onChoose : undefined}
              />
            );
          })}
      </List>
      {end}
    </>
  );
}
