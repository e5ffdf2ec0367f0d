import { configureStore, createListenerMiddleware } from '@reduxjs/toolkit';
import { leaveConversation } from '#/agent/leaveConversation';
import { createWebsocketMiddleware } from '#/backend/socket/websocketMiddleware';
import { refreshUnreadOnConnecting } from '#/chat/unreadFollowers';
import type { AppDispatch, CommandTools } from '#/core/store/command';
import type { Effect } from '#/core/store/effect';
import type { RootState } from '#/core/store/rootState';
import { noticeSessionEnd } from '#/core/store/sessionEnd';
import { faqListEpic } from '#/faq-admin/faqListEpic';
import { forgetLeftPlaces } from '#/ui/movement/leftPlaces';
import { desktopNotificationMiddleware } from './desktopNotificationMiddleware';
import { frameActions } from './frameActions';
import { rootReducer } from './rootReducer';
import { tellOfChanges } from './tellOfChanges';

/** What features do after certain actions. */
const EFFECTS: readonly Effect[] = [
  refreshUnreadOnConnecting,
  noticeSessionEnd,
  faqListEpic,
  leaveConversation,
  forgetLeftPlaces,
];

/** A store of its own for each caller: the application has one, every test its own. */
export function createAppStore(tools: CommandTools, effects = EFFECTS) {
  const pipeline = createListenerMiddleware<RootState, AppDispatch, CommandTools>({ extra: tools });
  for (const start of effects) start(pipeline.startListening);
  return configureStore({
    reducer: rootReducer,
    // Commands come first. Effects come last, so that they see what the reducers made of an action.
    middleware: (getCommands) =>
      getCommands({
        actionCreatorCheck: false,
        immutableCheck: false,
        serializableCheck: false,
        thunk: { extraArgument: tools },
      }).concat(
        createWebsocketMiddleware(frameActions),
        desktopNotificationMiddleware,
        pipeline.middleware,
      ),
    enhancers: (getDefaults) => getDefaults({ autoBatch: false }).concat(tellOfChanges),
    devTools: { name: 'Quarvel', trace: true },
  });
}
