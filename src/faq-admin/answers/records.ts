import type { HistoryEditor } from 'slate-history';
import type { ReactEditor } from 'slate-react';

/** What an answer's line says or shows, as the server keeps it. */
export interface AnswerLine {
  /** A text with markdown, the address of a hosted video, or the words for the file at `url`. */
  readonly phrase?: string | null;
  readonly url?: string | null;
  readonly active?: boolean;
}

/** A line as the editor gives it back. A new file stands in it whole, as a data address. */
export interface WrittenLine {
  readonly phrase: string;
  readonly url?: string;
  readonly file?: string;
  /** Only of attachments. */
  readonly fileName?: string;
}

/** For each line of the document, what has become of it. */
export type EditorValue = readonly (readonly WrittenLine[])[];

/** In this order they are written around a text. */
export const MARKS = ['bold', 'italic', 'underline', 'strikethrough', 'tag'] as const;

export type Mark = (typeof MARKS)[number];

export type AnswerText = { readonly text: string } & { readonly [Name in Mark]?: boolean };

interface Void {
  /** Nothing that anybody sees; the editor wants it. */
  readonly children: AnswerText[];
}

export interface EmailChip extends Void {
  readonly type: 'email';
  readonly content: string;
  readonly email: string;
}

export interface LinkChip extends Void {
  readonly type: 'link';
  readonly content: string;
  readonly href: string;
  readonly openInNewWindow?: boolean;
}

export interface TagChip extends Void {
  readonly type: 'tag';
  /** With its braces. */
  readonly tag: string;
}

export type Chip = EmailChip | LinkChip | TagChip;

export interface Paragraph {
  readonly type: 'paragraph';
  readonly children: (AnswerText | Chip)[];
}

export interface AnswerFile extends Void {
  readonly type: 'file';
  readonly content: string;
  readonly fileName: string;
  readonly src: string;
}

export interface AnswerMedia extends Void {
  readonly type: 'image' | 'embedVideo' | 'nativeVideo';
  readonly src: string;
}

export type AnswerBlock = Paragraph | AnswerFile | AnswerMedia;

/** A line of the answer. The document is a list of them. */
export interface LineElement {
  readonly type: 'line';
  /** As it was stored, for as long as nobody changes it. */
  readonly stored?: AnswerLine;
  readonly children: AnswerBlock[];
}

/** A text that differs from what is stored: what it says, and the document that can be edited on. */
export interface EditedText {
  readonly value: EditorValue;
  readonly document: readonly LineElement[];
}

export type AnswerElement = LineElement | AnswerBlock | Chip;

declare module 'slate' {
  interface CustomTypes {
    Editor: ReactEditor & HistoryEditor;
    Element: AnswerElement;
    Text: AnswerText;
  }
}
