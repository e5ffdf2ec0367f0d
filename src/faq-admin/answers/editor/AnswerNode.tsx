/*
 * Draws the elements and leaves of the answer's document for Slate. `AnswerNode` chooses by
 * element type: lines and paragraphs are plain containers, chips go to `ChipView`, and the rest
 * goes to `MediaView` inside a `MediaFrame`. A pressed e-mail or link chip is only reported
 * upwards through `onClickNode`; nothing here changes the document. `AnswerLeaf` draws the marks
 * of a text.
 */
import type { MouseEvent, ReactNode } from 'react';
import {
  useFocused,
  useSelected,
  type RenderElementProps,
  type RenderLeafProps,
} from 'slate-react';
import { EmbeddedVideo } from '#/chat/attachment/EmbeddedVideo';
import { getReadableFileName } from '#/chat/attachment/attachmentKind';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import { Icon } from '#/ui/kit/Icon';
import { Popup } from '#/ui/kit/Popup';
import text from '#/ui/text/richTextEditor.module.css';
import { findVideoPage } from '../answerMarkdown';
import type { AnswerFile, AnswerMedia, Chip, EmailChip, LinkChip } from '../records';
import styles from './FaqRichTextEditor.module.css';

interface AnswerNodeProps extends RenderElementProps {
  /** Gets a link that was pressed, and where it stands. */
  readonly onClickNode: (chip: EmailChip | LinkChip, place: HTMLElement) => void;
}

/** One piece of an answer, as the editor shows it. */
export function AnswerNode({ element, attributes, children, onClickNode }: AnswerNodeProps) {
  // Slate finds its way between page and document by `attributes` and `children`, so each case has
  // to render both, even where a chip or a picture shows none of its own text.
  switch (element.type) {
    case 'line':
      return (
        <div {...attributes} className={styles.line}>
          {children}
        </div>
      );
    case 'paragraph':
      return <p {...attributes}>{children}</p>;
    case 'email':
    case 'link':
    case 'tag':
      return (
        <span {...attributes}>
          <ChipView chip={element} onClickNode={onClickNode} />
          {children}
        </span>
      );
    // Whatever is not named above is taken for media. Both kinds of video, `embedVideo` and
    // `nativeVideo`, end in "Video", which gives them the wider styling.
    default:
      return (
        <div {...attributes}>
          <MediaFrame isVideo={element.type.endsWith('Video')}>
            <MediaView media={element} />
          </MediaFrame>
          {children}
        </div>
      );
  }
}

interface ChipViewProps extends Pick<AnswerNodeProps, 'onClickNode'> {
  readonly chip: Chip;
}

function ChipView({ chip, onClickNode }: ChipViewProps) {
  const { formatMessage } = useIntl();
  const isSelected = useSelected();
  const look = classNames(text.Tag, isSelected && styles.selected, styles.chip);
  // A tag shows in full only while it is selected. Otherwise its outer braces and the listed signs
  // are left out: `{#first_name}` reads "first_name".
  if (chip.type === 'tag') {
    return (
      // oxlint-disable-next-line jsx-a11y/no-static-element-interactions -- cut and paste do the same by keyboard
      <span
        className={look}
        onMouseDown={(event) => letDrag(event, true)}
        onMouseUp={(event) => letDrag(event, false)}
        onDragEnd={(event) => letDrag(event, false)}
      >
        {isSelected ? chip.tag : chip.tag.replaceAll(/^\{|\}$|[$#%^*!@]/g, '')}
      </span>
    );
  }
  const address = chip.type === 'email' ? chip.email : chip.href;
  const isOwnWindow = chip.type === 'link' && chip.openInNewWindow;
  // The button goes along with the chip because the form that changes the chip is anchored to it.
  return (
    <Popup
      on="hover"
      trigger={
        <button
          type="button"
          className={look}
          onClick={(event) => onClickNode(chip, event.currentTarget)}
        >
          {chip.content}
        </button>
      }
    >
      {isOwnWindow ? formatMessage({ id: 'console.answer.in_new_window' }, { address }) : address}
    </Popup>
  );
}

/** In Chrome, the arrow keys can't pass what can be dragged: so it is so only while the mouse holds it. */
function letDrag({ currentTarget }: MouseEvent<HTMLElement>, isHeld: boolean): void {
  // Set on the element itself, without a render, so that it already holds when the browser decides
  // whether the press becomes a drag. A plain click ends with mouse up, a drag with drag end: both
  // have to switch it off.
  currentTarget.draggable = isHeld;
}

interface MediaFrameProps {
  readonly isVideo: boolean;
  readonly children: ReactNode;
}

function MediaFrame({ isVideo, children }: MediaFrameProps) {
  const isSelected = useSelected();
  const isFocused = useFocused();
  // The caret can't enter the frame. Slate's own `children` stand outside it, in `AnswerNode`.
  // Unlike a chip, the frame looks selected only while the text has the focus.
  return (
    <div
      contentEditable={false}
      className={classNames(
        styles.media,
        isVideo && styles.video,
        isSelected && isFocused && styles.selected,
      )}
    >
      {children}
    </div>
  );
}

function MediaView({ media }: { readonly media: AnswerFile | AnswerMedia }) {
  const { formatMessage } = useIntl();
  const { src } = media;
  // A new file's address is the whole file: nothing may search it or read it out.
  const isNew = src.startsWith('data:');
  if (media.type === 'file') {
    return (
      <Popup
        on="hover"
        trigger={
          <span className={styles.file}>
            <Icon name="attach" />
            {media.content}
          </span>
        }
      >
        {media.fileName}
      </Popup>
    );
  }
  if (media.type === 'image') {
    // A `data:` address holds no file name, so a new picture gets a general one.
    const name = isNew
      ? formatMessage({ id: 'console.answer.new_image' })
      : getReadableFileName(src);
    return <img src={src} alt={name} />;
  }
  if (!isNew) return <EmbeddedVideo type={media.type} url={findVideoPage(src) ?? src} />;
  const label = formatMessage({ id: 'console.answer.new_video' });
  // oxlint-disable-next-line jsx-a11y/media-has-caption -- people upload videos without captions
  return <video src={src} controls playsInline aria-label={label} />;
}

const TAGS = [
  ['bold', 'strong'],
  ['italic', 'em'],
  ['underline', 'u'],
  ['strikethrough', 's'],
] as const;

export function AnswerLeaf({ leaf, attributes, children }: RenderLeafProps) {
  // Each mark wraps what the ones before it made, so a bold and italic text becomes `em` around
  // `strong`. A leaf without marks keeps its children as they are.
  const marked = TAGS.reduce<ReactNode>(
    (inner, [mark, Tag]) => (leaf[mark] ? <Tag>{inner}</Tag> : inner),
    children,
  );
  return (
    <span {...attributes} className={leaf.tag ? text.Tag : undefined}>
      {marked}
    </span>
  );
}
