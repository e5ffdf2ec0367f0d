/*
 * Plays a recording in place, in one of three ways. Pages of video sites get a button that is
 * replaced by the site's frame on a press; files get the browser's own audio or video element,
 * depending on their extension. Errors are reported to the caller for files only, which lets
 * `ChatMessageAttachment` fall back to a card.
 */
import { useState } from 'react';
import { VIDEO_PAGE } from '#/chat/markdown/mediaPatterns';
import { getBubbleClass, type BubblePlace } from '#/chat/message/bubbles/BubbleFrame';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import { Icon } from '#/ui/kit/Icon';
import { getFileExtension, getReadableFileName } from './attachmentKind';
import styles from './EmbeddedVideo.module.css';

/**
 * Compared with an extension in small letters, so entries must be in small letters too. Other
 * files, such as `mp4`, go to the video element.
 */
const SOUNDS = ['m4a', 'm4b', 'm4p', 'm4r'];

interface EmbeddedVideoProps extends BubblePlace {
  /** A page of a video site, or a file. */
  readonly type: 'embedVideo' | 'nativeVideo';
  readonly url: string;
  readonly onError?: () => void;
}

/** Plays a video, or a recording without pictures, where its address was written. */
export function EmbeddedVideo({ type, url, onError, ...place }: EmbeddedVideoProps) {
  const { formatMessage } = useIntl();
  // `hideAvatar` comes after the spread, so it overrides whatever `place` says.
  const look = classNames(getBubbleClass({ ...place, hideAvatar: true }), styles.frame);
  const name = getReadableFileName(url);
  if (type === 'embedVideo') return <SitePlayer url={url} className={look} />;
  // Shared by both native players. They differ in preloading: sound fetches nothing before it is
  // played, while video fetches its metadata.
  const player = { src: url, controls: true, onError };
  if (SOUNDS.includes(getFileExtension(name))) {
    // oxlint-disable-next-line jsx-a11y/media-has-caption -- people send recordings without captions
    return <audio {...player} className={styles.sound} preload="none" aria-label={name} />;
  }
  return (
    // oxlint-disable-next-line jsx-a11y/media-has-caption -- as above
    <video
      {...player}
      className={look}
      playsInline
      preload="metadata"
      aria-label={formatMessage({ id: 'ui.chat.video' }, { name })}
    />
  );
}

/** The site hears of the person only when they press "play". */
function SitePlayer({ url, className }: { readonly url: string; readonly className: string }) {
  const { formatMessage } = useIntl();
  const [isPlaying, setPlaying] = useState(false);
  const site = new URL(url).hostname.replace(/^(?:www|m|player)\./, '');
  const name = formatMessage({ id: 'ui.chat.video' }, { name: site });
  // The frame exists only after the press, so its `autoplay=1` continues what the person has just
  // asked for.
  if (isPlaying) {
    return (
      <iframe
        className={className}
        src={getPlayerAddress(url)}
        title={name}
        allow="autoplay; encrypted-media; fullscreen; picture-in-picture"
        referrerPolicy="strict-origin-when-cross-origin"
      />
    );
  }
  return (
    <button
      type="button"
      className={classNames(className, styles.start)}
      aria-label={formatMessage({ id: 'ui.chat.play' }, { name: site })}
      onClick={() => setPlaying(true)}
    >
      <span className={styles.play}>
        <Icon name="play" />
      </span>
      <span>{site}</span>
    </button>
  );
}

/**
 * The first group of `VIDEO_PAGE` holds a YouTube id and the second a Vimeo id. A first group of
 * `abc` gives the path `/embed/abc`; without one, the second group is used.
 */
function getPlayerAddress(url: string): string {
  const [, first, second = ''] = VIDEO_PAGE.exec(url) ?? [];
  return first
    ? `https://www.youtube-nocookie.com/embed/${first}?autoplay=1`
    : `https://player.vimeo.com/video/${second}?autoplay=1`;
}
