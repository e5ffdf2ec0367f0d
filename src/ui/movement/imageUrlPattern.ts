/** Whether a file name or an address is that of a picture. */
export const IMAGE_URL_PATTERN = /[/.](?:gif|jpe?g|tiff|png)(?:\?|$)/i;
