/** Turns drawings into pixels, or into photographs, with the browser's own hand. */
export async function createRasterizer(browser) {
  // All drawings share this one page; each call makes its own image and canvas in it.
  const page = await browser.newPage();
  const draw = async (svg, width, height, isPhotograph) => {
    const base64 = await page.evaluate(
      async ([markup, across, down, isFile]) => {
        const image = new Image();
        // The markup must be encoded, since the # of a colour would otherwise end the address.
        image.src = `data:image/svg+xml,${encodeURIComponent(markup)}`;
        await image.decode();
        const canvas = new OffscreenCanvas(across, down);
        const context = canvas.getContext('2d');
        context.drawImage(image, 0, 0, across, down);
        const { data } = context.getImageData(0, 0, across, down);
        // What evaluate returns has to be serialized, so the bytes travel as base64 text.
        const reader = new FileReader();
        reader.readAsDataURL(
          isFile
            ? await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.8 })
            : new Blob([data]),
        );
        await new Promise((done) => (reader.onload = done));
        return reader.result.split(',')[1];
      },
      [svg, width, height, isPhotograph],
    );
    return Buffer.from(base64, 'base64');
  };
  return {
    // Copying into a fresh array matters: a Buffer can be a window on a larger pool, whose whole
    // memory .buffer would give. Four bytes become one number per pixel.
    rasterize: async (svg, width, height) =>
      new Uint32Array(Uint8Array.from(await draw(svg, width, height, false)).buffer),
    photograph: (svg, width, height) => draw(svg, width, height, true),
  };
}
