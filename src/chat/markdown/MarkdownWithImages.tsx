import { CHAT_MARKDOWN_DEFAULTS, ChatMarkdown, type ChatImageProps } from './ChatMarkdown';
import styles from './MarkdownWithImages.module.css';

const NODES = [...CHAT_MARKDOWN_DEFAULTS.supportedNodes, 'image'];
const COMPONENTS = {
  img: ({ src, alt }: ChatImageProps) => <img className={styles.image} src={src} alt={alt} />,
};

/** Chat markdown that also shows pictures: `<MarkdownWithImages content={article} />`. */
export function MarkdownWithImages({ content = '' }: { readonly content?: string }) {
  return <ChatMarkdown text={content} supportedNodes={NODES} customComponents={COMPONENTS} />;
}
