import { useEffect, useState, type DragEvent } from 'react';

interface FileDropOptions {
  readonly isDisabled: boolean;
  /** Gets the first of the files, and whether it is a folder. */
  readonly onDrop: (file: File, isFolder: boolean) => void;
}

/** Makes an element take files that are dropped on it: spread `dropProps` on it. Its children must let the pointer through. */
export function useFileDrop({ isDisabled, onDrop }: FileDropOptions) {
  const [isOver, setOver] = useState(false);
  useEffect(keepPageOnStrayDrop, []);

  const handleDragOver = (event: DragEvent) => {
    if (isDisabled || !hasFiles(event.dataTransfer)) return;
    event.preventDefault();
    event.dataTransfer.dropEffect = 'copy';
    setOver(true);
  };
  const handleDrop = (event: DragEvent) => {
    setOver(false);
    const [file] = event.dataTransfer.files;
    if (isDisabled || !file) return;
    event.preventDefault();
    const entry = event.dataTransfer.items?.[0]?.webkitGetAsEntry?.();
    onDrop(file, entry?.isDirectory ?? false);
  };
  const dropProps = {
    onDragOver: handleDragOver,
    onDragLeave: () => setOver(false),
    onDrop: handleDrop,
  };
  return { isOver, dropProps };
}

/** A file that misses its field would open in place of the application, and take everything typed with it. */
function keepPageOnStrayDrop() {
  const handleDrag = (event: globalThis.DragEvent) => {
    const isTaken = event.defaultPrevented || isFileInput(event.target);
    if (isTaken || !event.dataTransfer || !hasFiles(event.dataTransfer)) return;
    event.preventDefault();
    event.dataTransfer.dropEffect = 'none';
  };
  window.addEventListener('dragover', handleDrag);
  window.addEventListener('drop', handleDrag);
  return () => {
    window.removeEventListener('dragover', handleDrag);
    window.removeEventListener('drop', handleDrag);
  };
}

function hasFiles({ types }: DataTransfer): boolean {
  return types.includes('Files');
}

function isFileInput(target: EventTarget | null): boolean {
  return target instanceof HTMLInputElement && target.type === 'file';
}
