import { useCallback, useMemo, useState, type ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { LeaveQuestion } from '#/lumeno/admin/LeaveQuestion';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import type { CsvList } from './csvList';
import { loadImportFields } from './loadImportFields';
import { NO_CHOICES } from './mapping';
import { MappingContext, type MappingDraft } from './MappingContext';
import type { MappingKind } from './mappingKinds';

const ASSETS = appRoutes.genPath('admin.integrations.csv.mapping.asset');

/** Imports a list whose columns have names of their own. Each step is a page, and what was chosen stays between them. */
export function CsvMappingWizardFrame({
  location,
  children,
}: Pick<RouteViewProps, 'location' | 'children'>) {
  const kind = location.pathname.startsWith(ASSETS) ? 'asset' : 'people';
  return (
    <MappingFrame key={kind} kind={kind}>
      {children}
    </MappingFrame>
  );
}

interface MappingFrameProps {
  readonly kind: MappingKind;
  readonly children: ReactNode;
}

const NOTHING: MappingDraft = { choices: NO_CHOICES };

function MappingFrame({ kind, children }: MappingFrameProps) {
  const dispatch = useAppDispatch();
  const [draft, setDraft] = useState(NOTHING);
  const { state, answer, reload } = useLoad(
    useCallback(() => dispatch(loadImportFields(kind)), [dispatch, kind]),
  );
  const value = useMemo(
    () => ({
      kind,
      draft,
      change: (changes: Partial<MappingDraft>) => setDraft((known) => ({ ...known, ...changes })),
      fields: answer ?? [],
      finish: (list: CsvList) =>
        flushSync(() => setDraft((known) => (known.list === list ? NOTHING : known))),
    }),
    [kind, draft, answer],
  );
  return (
    <MappingContext value={value}>
      <LoadFrame state={state} onRetry={reload} isEmpty={!answer}>
        {children}
      </LoadFrame>
      <LeaveQuestion
        isDirty={draft.list !== undefined && draft.list !== draft.sent}
        area={appRoutes.genPath(`admin.integrations.csv.mapping.${kind}`)}
      />
    </MappingContext>
  );
}
