import { useEffect, useState } from 'react';
import { kbArticleThunks } from '#/faq-admin/kbArticleCommands';
import { useAppDispatch } from '#/core/store/hooks';

interface LoadedFile {
  readonly articleId: string;
  /** Missing where the download has failed. */
  readonly file?: Blob;
}

/** The file of an article that is kept as one. It belongs to the open article, however late an earlier one arrives. */
export function useSharepointFile(articleId: string) {
  const dispatch = useAppDispatch();
  const [loaded, setLoaded] = useState<LoadedFile>();

  useEffect(() => {
    if (!articleId) return undefined;
    let isOpen = true;
    const tell = (file?: Blob) => {
      if (isOpen) setLoaded({ articleId, file });
    };
    dispatch(kbArticleThunks.downloadSharepointPDF(articleId))
      .then(async (data) => tell(typeof data === 'string' ? await readAddress(data) : asPdf(data)))
      .catch(() => tell());
    return () => {
      isOpen = false;
    };
  }, [dispatch, articleId]);

  const current = loaded?.articleId === articleId ? loaded : undefined;
  return { file: current?.file, isLoading: !current, hasFailed: current && !current.file };
}

/** Browsers refuse to show a page at an address of some megabytes. */
async function readAddress(address: string): Promise<Blob> {
  return (await fetch(address)).blob();
}

/** Servers that know no better name send plain bytes, for which a device has no application. */
function asPdf(data: Blob): Blob {
  return new Blob([data], { type: 'application/pdf' });
}
