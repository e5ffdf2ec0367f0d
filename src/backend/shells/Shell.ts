import type { Command } from '#/core/store/command';

export interface DialogOptions {
  readonly buttons: readonly string[];
  /** Gets the number of the pressed button, counted from 1, where the answer comes later. */
  readonly callback: (buttonIndex: number) => void;
  readonly content: string;
  readonly title: string;
}

export interface PromptAnswer {
  /** 1 when the person cancelled, 2 when they answered. */
  readonly buttonIndex: number;
  readonly input1: string | null;
}

export interface PromptOptions extends Omit<DialogOptions, 'callback'> {
  readonly callback: (answer: PromptAnswer) => void;
  readonly defaultText: string;
}

export type PictureSource = 'camera' | 'photoLibrary';

/** What each setting does in its own way for the screens, which can't tell where they are. */
export interface Shell {
  readonly alert: (text: string, options?: DialogOptions) => void;
  /** The answer, or nothing where it goes to the callback later. */
  readonly confirm: (text: string, options?: DialogOptions) => boolean | undefined;
  readonly prompt: (text: string, options: PromptOptions) => void;
  /** Gives the picture's file address. Absent where people choose a file instead. */
  readonly takePicture?: (source: PictureSource) => Promise<string>;
  readonly openExternalUrl: (url: string, openedWindow?: Window | null) => void;
  /** Whether the link can't open by itself here. */
  readonly takesOverLink: (link: HTMLAnchorElement) => boolean;
  readonly loginExternally: (url: string) => void;
  readonly logoutExternallyWithHTML: (html: string) => void;
  readonly logoutExternallyWithURL: (url: string) => void;
  /** Ends this device's notifications; rejects when that fails. */
  readonly deRegisterNotifications: () => Command<Promise<unknown>>;
}
