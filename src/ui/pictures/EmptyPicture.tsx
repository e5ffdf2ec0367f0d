import { classNames } from '#/ui/kit/classNames';
import { lateModule } from '#/ui/kit/lateModule';
import type { EMPTY_SCENES } from './drawings/emptyScenes';
import styles from './EmptyPicture.module.css';

interface EmptyPictureProps {
  /** What there is none of; "search" where nothing was found. */
  readonly of: keyof typeof EMPTY_SCENES;
  readonly className?: string;
}

const useScenes = lateModule(() => import('./drawings/emptyScenes'));

/** Stands above the text that says why a list is empty. Its place is kept while it loads. */
export function EmptyPicture({ of, className }: EmptyPictureProps) {
  return (
    <svg className={classNames(styles.picture, className)} viewBox="0 0 240 180" aria-hidden>
      {useScenes(true)?.EMPTY_SCENES[of]}
    </svg>
  );
}
