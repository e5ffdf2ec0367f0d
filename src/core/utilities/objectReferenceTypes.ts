/** The names by which the texts of the agent and of chats refer to records: "[Ann](users.QvrUser 12)". */
export const OBJECT_REFERENCE_TYPES = {
  APP_USER: 'qvruser.qvruser',
  ASSET: 'assets.QvrAsset',
  CATEGORY: 'catalog.QvrCategory',
  CHANNEL_DIRECT: 'channel.Direct',
  CHANNEL_SUPPORT: 'channel.Support',
  CONFLUENCE_KB: 'confluence.KB',
  DATE: 'Sys.DateTime',
  QVR_KB: 'qvr.kbArticle',
  IVANTI_KB: 'ivanti.KB',
  KB_ARTICLE: 'snow.KB',
  KB_NUMBER: 'snow.kbNumber',
  PRODUCT: 'catalog.QvrProduct',
  SHAREPOINT_KB: 'sharepoint.KB',
  USER: 'users.QvrUser',
  ZENDESK_KB: 'zendesk.KB',
} as const;
