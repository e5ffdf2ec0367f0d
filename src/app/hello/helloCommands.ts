import { appBootstrapThunks } from '#/backend/session/bootstrapCommands';
import type { UserSettings } from '#/backend/session/bootstrapCommands';
import { selectIsImpersonating } from '#/backend/session/sessionSelectors';
import { wsActions } from '#/backend/socket/wsActions';
import { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import type { AppDispatch, Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { tenantThunks } from '#/tenant/tenantCommands';
import { ADMIN_STEPS, HOME_STEPS, type HelloStep } from './helloSteps';

/** The home start that runs at the moment. A failed one leaves the state as "loading" and may be tried again. */
let homeStart: Promise<void> | undefined;

/** The console's start may be answered when somebody is back in the application, which needs the socket. */
let isHomeUp = false;

/** What each frame does when it comes up and goes away. Every hello rejects when the bootstrap fails. */
export const helloActions = {
  /**
   * Runs once, and again for another person. Whoever acts for a colleague is led home by a refusal: then the start finds
   * out whether they still may.
   */
  homeHello: (): Command<Promise<void>> => (dispatch, getState) => {
    isHomeUp = true;
    const { isHelloDone, isHelloLoading } = getState().appUI;
    if (isHelloDone && !selectIsImpersonating(getState())) {
      // The frame was left for a while, and its socket with it.
      dispatch(wsActions.connect());
      return Promise.resolve();
    }
    if (homeStart && isHelloLoading) return homeStart;
    dispatch(appBootstrapActions.helloActionsStart());
    const start = dispatch(appBootstrapThunks.appBootstrap())
      .then(({ userSettings }) => {
        dispatch(appBootstrapActions.helloActionsEnd());
        startSteps(HOME_STEPS, userSettings, dispatch);
      })
      .finally(() => {
        if (homeStart === start) homeStart = undefined;
      });
    homeStart = start;
    return start;
  },
  homeGoodbye: (): Command => (dispatch) => {
    isHomeUp = false;
    dispatch(wsActions.disconnect());
  },

  adminHello: (): Command<Promise<void>> => async (dispatch) => {
    const { userSettings } = await dispatch(appBootstrapThunks.appBootstrap());
    const steps = ADMIN_STEPS.filter((step) => !isHomeUp || step !== wsActions.disconnect);
    startSteps(steps, userSettings, dispatch);
  },

  editorHello: (): Command<Promise<void>> => async (dispatch) => {
    await dispatch(appBootstrapThunks.appBootstrap());
  },

  /** The steps of a new colleague need the person and the socket, and nothing else yet. */
  onboardHello: (): Command<Promise<void>> => async (dispatch) => {
    await dispatch(appBootstrapThunks.appBootstrap());
    dispatch(wsActions.connect());
  },

  portalHello: (): Command<Promise<void>> => async (dispatch) => {
    dispatch(tenantThunks.loadChatbotImage()).catch(passOver);
    await dispatch(appBootstrapThunks.appBootstrap());
  },
};

/** People hear of failed calls through the client's own policy. */
function startSteps(
  steps: readonly HelloStep[],
  settings: UserSettings,
  dispatch: AppDispatch,
): void {
  for (const step of steps) {
    void (async () => dispatch(step(settings) as Command<unknown>))().catch(passOver);
  }
}
