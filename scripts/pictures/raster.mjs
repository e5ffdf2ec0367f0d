/** Turns drawings into pixels with the browser's own hand. */
export async function createRasterizer(browser) {
  const page = await browser.newPage();
  return async (svg, width, height) => {
    const base64 = await page.evaluate(
      async ([markup, across, down]) => {
        const image = new Image();
        image.src = `data:image/svg+xml,${encodeURIComponent(markup)}`;
        await image.decode();
        const canvas = new OffscreenCanvas(across, down);
        const context = canvas.getContext('2d');
        context.drawImage(image, 0, 0, across, down);
        const { data } = context.getImageData(0, 0, across, down);
        const reader = new FileReader();
        reader.readAsDataURL(new Blob([data]));
        await new Promise((done) => (reader.onload = done));
        return reader.result.split(',')[1];
      },
      [svg, width, height],
    );
    const bytes = Buffer.from(base64, 'base64');
    return new Uint32Array(Uint8Array.from(bytes).buffer);
  };
}
