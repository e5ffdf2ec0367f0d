import { toCanvas } from 'html-to-image';
import { PICTURE_STYLES } from '../../pictureStyles';
import { writePicturePdf } from './writePicturePdf';

interface PdfOptions {
  readonly header: string;
  /** One widget gets more room below it. */
  readonly isSingle: boolean;
}

const MARGIN = 50;
const HEADER_HEIGHT = 80;
const HEADER_FONT = '30px sans-serif';
/** Browsers draw no larger pictures; some of them say so by drawing nothing. */
const MOST_PIXELS = 16_000_000;

/** A page with a picture of the element, and the header above it. The header is drawn, too: a PDF's own fonts know few languages. */
export async function createDashboardPdf(element: HTMLElement, options: PdfOptions): Promise<Blob> {
  const paper = document.createElement('div');
  const copy = element.cloneNode(true) as HTMLElement;
  paper.dataset.onPaper = '';
  paper.inert = true;
  paper.style.cssText = `position: fixed; left: 100vw; width: ${element.offsetWidth}px`;
  paper.append(copy);
  element.after(paper);
  try {
    return await drawPage(copy, options);
  } finally {
    paper.remove();
  }
}

async function drawPage(element: HTMLElement, { header, isSingle }: PdfOptions): Promise<Blob> {
  const { offsetWidth: width, offsetHeight: height } = element;
  const top = MARGIN + (header ? HEADER_HEIGHT : 0);
  const page = { width: width + 2 * MARGIN, height: height * (isSingle ? 1.5 : 1) + top + MARGIN };
  const scale = Math.min(2, Math.sqrt(MOST_PIXELS / (page.width * page.height)));

  const canvas = document.createElement('canvas');
  canvas.width = Math.round(page.width * scale);
  canvas.height = Math.round(page.height * scale);
  const pen = canvas.getContext('2d');
  if (!pen) throw new Error('This browser draws no pictures.');
  pen.fillStyle = '#fff';
  pen.fillRect(0, 0, canvas.width, canvas.height);
  pen.scale(scale, scale);
  pen.fillStyle = '#000';
  pen.font = HEADER_FONT;
  pen.textBaseline = 'top';
  pen.fillText(header, MARGIN, MARGIN, width);
  const snapshot = await toCanvas(element, {
    pixelRatio: scale,
    backgroundColor: '#fff',
    skipFonts: true,
    includeStyleProperties: PICTURE_STYLES,
  });
  pen.drawImage(snapshot, MARGIN, top, width, height);

  const picture = await new Promise<Blob | null>((resolve) =>
    canvas.toBlob(resolve, 'image/jpeg', 0.92),
  );
  if (!picture) throw new Error('This browser writes no pictures.');
  return writePicturePdf(picture, {
    ...page,
    pixelWidth: canvas.width,
    pixelHeight: canvas.height,
  });
}
