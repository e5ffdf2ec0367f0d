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
    if (this.hasRead) this.lay({ [key]: value });
    const saved = this.saving.then(() => this.save(value, key));
    this.saving = saved;
    return saved;
  };

  /** Others change the settings too: the record is read again before it goes back whole. */
  private async save(value: unknown, key: string): Promise<boolean> {
    this.unsaved = { ...this.unsaved, [key]: value };
    this.hasRead = false;
    await this.read();
    // Without a listener another person has taken over meanwhile.
    if (!this.userID || !this.onChange) return false;
    this.lay(this.unsaved);
    if (!this.hasRead) return false;
    return this.dispatch(
      appSettingsThunks.saveUserSettings(this.userID, this.snapshot.settings),
    ).then(
      () => {
        this.unsaved = {};
        return true;
      },
      () => false,
    );
  }

  private lay(changes: UserSettings): void {
    this.show({ isLoading: false, settings: { ...this.snapshot.settings, ...changes } });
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
      this.show({ isLoading: false, settings });
    } catch {
      this.show({ ...this.snapshot, isLoading: false });
    }
    this.reading = undefined;
  }

  private show(snapshot: Snapshot): void {
    this.snapshot = snapshot;
    this.onChange?.();
  }
}
