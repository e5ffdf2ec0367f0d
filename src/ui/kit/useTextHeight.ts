import { useLayoutEffect, type RefObject } from 'react';

/** WebKit before 26.2 and Firefox can't do it by themselves. */
const isByHand = () => !globalThis.CSS?.supports?.('field-sizing', 'content');

/** Gives a box for text the height of its text, where `field-sizing` doesn't. */
export function useTextHeight(box: RefObject<HTMLTextAreaElement | null>, isGrowing = false): void {
  // After each drawing: whoever has sent a message finds an empty box.
  useLayoutEffect(() => {
    if (isGrowing && isByHand()) fit(box.current);
  });
  useLayoutEffect(() => {
    const { current } = box;
    if (!isGrowing || !isByHand()) return undefined;
    const handleInput = () => fit(current);
    current?.addEventListener('input', handleInput);
    return () => current?.removeEventListener('input', handleInput);
  }, [box, isGrowing]);
}

function fit(box: HTMLTextAreaElement | null): void {
  if (!box) return;
  box.style.height = 'auto';
  box.style.height = `${box.scrollHeight + box.offsetHeight - box.clientHeight}px`;
}
