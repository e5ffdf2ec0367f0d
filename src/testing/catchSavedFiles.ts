import { onTestFinished, vi } from 'vitest';

interface SavedFile {
  readonly name: string;
  readonly data: Blob;
}

/** What people would find among their downloads, as far as one test goes: `const saved = catchSavedFiles();` */
export function catchSavedFiles(): readonly SavedFile[] {
  const saved: SavedFile[] = [];
  let data = new Blob();
  const address = vi.spyOn(URL, 'createObjectURL').mockImplementation((file) => {
    data = file as Blob;
    return 'blob:saved';
  });
  const note = (name: string) => void saved.push({ name, data });
  if (typeof document === 'undefined') {
    const createElement = () => ({
      download: '',
      click() {
        note(this.download);
      },
    });
    vi.stubGlobal('document', { createElement });
    onTestFinished(() => void vi.unstubAllGlobals());
  } else {
    const click = vi.spyOn(HTMLAnchorElement.prototype, 'click');
    click.mockImplementation(function click(this: HTMLAnchorElement) {
      note(this.download);
    });
    onTestFinished(() => click.mockRestore());
  }
  onTestFinished(() => address.mockRestore());
  return saved;
}
