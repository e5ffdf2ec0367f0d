import { parseAddress } from '#/core/urls/parseAddress';
import type { MessageId } from '#/i18n/messageIds';

export const SOCIAL_NETWORK_KINDS = { SOCIAL: 'social', COLLAB: 'collab' } as const;

export type SocialNetworkKind = (typeof SOCIAL_NETWORK_KINDS)[keyof typeof SOCIAL_NETWORK_KINDS];

/** Somebody's name on a network. The server also holds networks that aren't listed here. */
export interface SocialAccount {
  readonly network: string;
  readonly username: string | null;
}

export interface SocialNetwork {
  /** What an account carries as its `network`. */
  readonly value: string;
  readonly text: string;
  /** Shows in an empty field what to enter. */
  readonly placeholder?: MessageId;
  /** Followed by a user name it leads to the public profile. */
  readonly url?: string;
  /** Finds the user name in the link to a profile. */
  readonly regex?: RegExp;
}

/** Where people have accounts: in public, and to work together. */
export const SOCIAL_NETWORKS: Readonly<Record<SocialNetworkKind, readonly SocialNetwork[]>> = {
  social: [
    {
      value: 'linkedin',
      text: 'LinkedIn',
      placeholder: 'label.username_or_url',
      url: 'https://www.linkedin.com/in/',
      regex: /https?:\/\/(?:w+.)?linkedin.com\/in\/([A-z\p{L}\p{M}\p{N}% _-]+)\/?/u,
    },
    {
      value: 'twitter',
      text: 'Twitter',
      placeholder: 'label.@username_or_url',
      url: 'https://twitter.com/',
      regex: /https?:\/\/(?:.*.)?(?:twitter|\bx).com\/([A-z0-9 _]+)\/?/,
    },
    {
      value: 'facebook',
      text: 'Facebook',
      placeholder: 'label.username_or_url',
      url: 'https://www.facebook.com/',
      // People without a name there have a number behind "profile.php".
      regex: /https?:\/\/(?:w+.)?facebook.com\/(?!profile\.php)([A-Za-z0-9 _.-]+)\/?/,
    },
    {
      value: 'instagram',
      text: 'Instagram',
      placeholder: 'label.@username_or_url',
      url: 'https://www.instagram.com/',
      regex:
        /https?:\/\/(?:www.)?instagram.com\/([A-Za-z0-9_](?:[A-Za-z0-9_.]{0,28}[A-Za-z0-9_])?)/,
    },
    { value: 'pinterest', text: 'Pinterest', url: 'https://www.pinterest.com/' },
  ],
  collab: [
    { value: 'slack', text: 'Slack', placeholder: 'ui.profile.slack_name' },
    { value: 'teams', text: 'Microsoft teams' },
    { value: 'spark', text: 'Cisco Spark' },
    { value: 'lync', text: 'Microsoft lync' },
    { value: 'skype', text: 'Microsoft Skype' },
    { value: 'jabber', text: 'Cisco Jabber' },
    { value: 'chatter', text: 'Salesforce Chatter' },
    { value: 'yammer', text: 'Microsoft Yammer' },
    { value: 'hipchat', text: 'Jira Hipchat' },
  ],
};

/** The name in a pasted link to somebody's profile; nothing where the text is no such link. */
export function findNameInLink(
  text: string,
  { regex }: Partial<SocialNetwork>,
): string | undefined {
  const name = regex?.exec(text)?.[1];
  if (!name) return undefined;
  try {
    return decodeURIComponent(name);
  } catch {
    return name;
  }
}

/** Leads to somebody's public profile. Some accounts hold the whole link to it in place of a name. */
export function findProfileUrl(network: SocialNetwork, username: string): string | undefined {
  const { url } = network;
  if (!url) return undefined;
  const site = new URL(url).hostname.replace('www.', '');
  const link = /^https?:/.test(username) ? parseAddress(username) : undefined;
  const isWhole = link && `.${link.hostname}`.endsWith(`.${site}`);
  // A network may have moved to another address since.
  return isWhole ? username : `${url}${findNameInLink(username, network) ?? username}`;
}
