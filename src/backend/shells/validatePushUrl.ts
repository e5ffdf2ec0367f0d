const CARD_LINK =
  /\/app\/home\/(?:download_app|loading|other|announcement|approval|cart|conversation|dummy|event|greeting|link|survey|task|third_panel|todo|workflow)\/\d+/;

interface PushLink {
  readonly isValid: boolean;
  /** Inside the application, without host and query. */
  readonly path: string | null;
}

/** Notifications lead to cards and nowhere else. */
export function validatePushUrl(url = ''): PushLink {
  const path = CARD_LINK.exec(url)?.[0] ?? null;
  return { isValid: path !== null, path };
}
