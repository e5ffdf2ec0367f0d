/** The kinds of record that the server's search knows. */
export const APP_MODELS = {
  CASES: 'task',
  CATALOG_PRODUCT: 'catalog.QvrProduct',
  DIRECT_CHAT_CHANNEL: 'chat.Channel.d',
  EQUIPMENT: 'assets.QvrAsset',
  FEED_CARD: 'cards.QvrCard',
  SCOPED_CHAT_CHANNEL: 'chat.Channel.s',
  SERVICE_TEAM: 'case_mgmt.ServiceTeam',
  USER: 'qvruser.Qvruser',
} as const;

export type AppModel = (typeof APP_MODELS)[keyof typeof APP_MODELS];
