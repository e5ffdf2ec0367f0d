export type SocialNetworkKind = 'social' | 'collab';

interface SocialNetwork {
  /** What an account carries as its `network`. */
  readonly value: string;
  /** Followed by a user name it leads to the public profile. */
  readonly url?: string;
}

/** Where people have accounts: in public, and to work together. */
export const SOCIAL_NETWORKS: Readonly<Record<SocialNetworkKind, readonly SocialNetwork[]>> = {
  social: [
    { value: 'linkedin', url: 'https://www.linkedin.com/in/' },
    { value: 'twitter', url: 'https://twitter.com/' },
    { value: 'facebook', url: 'https://www.facebook.com/' },
    { value: 'instagram', url: 'https://www.instagram.com/' },
    { value: 'pinterest', url: 'https://www.pinterest.com/' },
  ],
  collab: [
    { value: 'slack' },
    { value: 'teams' },
    { value: 'spark' },
    { value: 'lync' },
    { value: 'skype' },
    { value: 'jabber' },
    { value: 'chatter' },
    { value: 'yammer' },
    { value: 'hipchat' },
  ],
};
