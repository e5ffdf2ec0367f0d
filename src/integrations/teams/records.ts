/** How the agent shows itself on a chat platform. */
export interface TellwynBotIntegration {
  readonly integration_settings?: {
    readonly display_announcements_on_app_home?: boolean;
    readonly display_approvals_on_app_home?: boolean;
    readonly [setting: string]: unknown;
  };
}

/** How the company's bot stands in Microsoft Teams. */
export interface TeamsTokenData {
  /** "Connected", or why it isn't. */
  readonly status: string;
  /** Names the company to the bot. */
  readonly token: string;
  readonly package_url?: string;
}
