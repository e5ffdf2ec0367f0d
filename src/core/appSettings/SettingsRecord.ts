import { pickBy } from 'es-toolkit/object';
import type { AppDispatch } from '#/core/store/command';
import { appSettingsThunks, type UserSettings } from './appSettingsCommands';

interface Snapshot {
  readonly isLoading: boolean;
  /** Empty until they are read. */
  readonly settings: UserSettings;
}

/**
 * One person's settings. The server keeps only what it is sent, so a change is laid over a record that was really
 * read, and never over an empty one or another person's.
 */
export class SettingsRecord {
  private snapshot: Snapshot = { isLoading: true, settings: {} };
  private hasRead = false;
  /** Changes that the server doesn't have yet: the next one takes them along. */
  private unsaved: UserSettings = {};
  private reading: Promise<void> | undefined;
  private saving: Promise<unknown> = Promise.resolve();
  private onChange: (() => void) | undefined;
  private readonly userID: number | null | undefined;
  private readonly dispatch: AppDispatch;

  constructor(userID: number | null | undefined, dispatch: AppDispatch) {
    this.userID = userID;
    this.dispatch = dispatch;
  }

  readonly getSnapshot = () => this.snapshot;

  readonly subscribe = (onChange: () => void): (() => void) => {
    this.onChange = onChange;
    void this.read();
    return () => (this.onChange = undefined);
  };

  /** Shows the change at once and saves it. Tells whether the server has it. */
  readonly update = (value: unknown, key: string): Promise<boolean> => {
    this.unsaved = { ...this.unsaved, [key]: value };
    if (!this.snapshot.isLoading) this.show(this.snapshot.settings);
    const saved = this.saving.then(() => this.save());
    this.saving = saved;
    return saved;
  };

  /** Others change the settings too: the record is read again before it goes back whole. */
  private async save(): Promise<boolean> {
    // The save before has taken it along.
    if (Object.keys(this.unsaved).length === 0) return true;
    this.hasRead = false;
    await this.read();
    // Without a listener another person has taken over meanwhile.
    if (!this.userID || !this.onChange || !this.hasRead) return false;
    const sent = this.unsaved;
    return this.dispatch(
      appSettingsThunks.saveUserSettings(this.userID, this.snapshot.settings),
    ).then(
      () => {
        this.unsaved = pickBy(this.unsaved, (value, key) => value !== sent[key]);
        return true;
      },
      () => false,
    );
  }

  /** Once is enough, unless it fails. */
  private async read(): Promise<void> {
    if (this.userID && !this.hasRead) this.reading ??= this.readAnew(this.userID);
    await this.reading;
  }

  private async readAnew(userID: number): Promise<void> {
    try {
      const settings = await this.dispatch(appSettingsThunks.readUserSettings(userID));
      this.hasRead = true;
      this.show(settings);
    } catch {
      this.show(this.snapshot.settings);
    }
    this.reading = undefined;
  }

  /** With what was changed since they were read. */
  private show(settings: UserSettings): void {
    this.snapshot = { isLoading: false, settings: { ...settings, ...this.unsaved } };
    this.onChange?.();
  }
}
