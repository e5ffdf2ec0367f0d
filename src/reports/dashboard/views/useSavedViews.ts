import { useCallback, useEffect, useRef, useState } from 'react';
import { useAppSettings } from '#/core/appSettings/AppSettingsContext';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { savedViewThunks } from '../savedViewCommands';
import { DEFAULT_VIEW, findView, type DashboardView } from '../savedViews';
import { nameView } from './nameView';

type ViewChange = readonly [name: string, view?: DashboardView, isNew?: boolean];

export type SavedViewsAccess = ReturnType<typeof useSavedViews>;

interface ViewSource {
  /** The address of the dashboard's views. */
  readonly configUrl: string;
  /** Where people's settings keep the name of the view that they have chosen. */
  readonly viewSettingType: string;
}

/**
 * The views of a dashboard: which there are, which one somebody has chosen, and how they have rearranged it since. The page
 * draws `preset`, and `<ViewSettings views={views} />` to change it.
 */
export function useSavedViews({ configUrl, viewSettingType }: ViewSource) {
  const dispatch = useAppDispatch();
  const intl = useIntl();
  const { isLoadingUserSettings, usersSettings, updateUsersSettings } =
    useAppSettings().usersSettings;
  const {
    state,
    answer: views,
    setAnswer,
    reload,
  } = useLoad(useCallback(() => dispatch(savedViewThunks.load(configUrl)), [dispatch, configUrl]));
  /** What somebody has rearranged, and the view that it was. */
  const [edited, setEdited] = useState<{ readonly name: string; readonly view: DashboardView }>();

  const setting = usersSettings[viewSettingType];
  const chosen = typeof setting === 'string' && setting ? setting : DEFAULT_VIEW;
  const isGone = views !== undefined && !isLoadingUserSettings && !findView(views, chosen);
  const name = isGone ? DEFAULT_VIEW : chosen;
  const stored = isLoadingUserSettings ? undefined : findView(views, name);
  const view = edited?.name === name ? edited.view : stored;

  const newest = useRef(name);
  useEffect(() => {
    newest.current = name;
  }, [name]);

  const choose = useCallback(
    (next: string) => void updateUsersSettings(next, viewSettingType),
    [updateUsersSettings, viewSettingType],
  );
  useEffect(() => {
    if (isGone && chosen !== DEFAULT_VIEW) choose(DEFAULT_VIEW);
  }, [isGone, chosen, choose]);

  /** A view that is gone gives way to the default one by itself. */
  const change = async (...change: ViewChange) => {
    setAnswer(await dispatch(savedViewThunks.change(configUrl, ...change)));
    const [saved, next] = change;
    // What was rearranged meanwhile isn't saved yet.
    setEdited((now) => (now && now.view !== next ? { ...now, name: saved } : undefined));
  };
  return {
    /** "failed" also where there is no view to draw. */
    state: state === 'ready' && !isLoadingUserSettings && !view ? 'failed' : state,
    reload,
    views,
    name,
    /** As people read it. */
    chosenName: isLoadingUserSettings ? undefined : nameView(name, intl),
    /** What the page draws; nothing until it is known. */
    preset: view ?? null,
    isChanged: stored !== undefined && !areValuesEqual(view, stored),
    select: (next: string) => {
      setEdited(undefined);
      choose(next);
    },
    arrange: (next: DashboardView) => setEdited({ name, view: next }),
    /** All three reject when it isn't done, and the client has told why. */
    save: () => change(name, view),
    saveAs: async (newName: string) => {
      await change(newName, view, true);
      // Whoever has gone on to another view meanwhile stays there.
      if (newest.current === name) choose(newName);
    },
    remove: () => change(name),
  };
}
