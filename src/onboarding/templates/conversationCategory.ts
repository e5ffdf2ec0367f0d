/** The picture of an activity in which people talk with the agent. */
export const CONVERSATION_CATEGORY = 'Reach Out or Chat With';
