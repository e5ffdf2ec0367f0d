/** A markdown link with a plain text, followed by the mark for a new window. Groups: link, mark. */
export const LINK_WITH_TARGET = /(\[[\w\s]+\]\(https?:\/\/\S+?\))(\{:target="_blank"\})/;

/** Groups: text, address. */
export const MARKDOWN_IMAGE = /!\[([^\]]*)\]\(\s*((?:[^\s()]|\([^\s()]*\))+)\s*(?:"[^"]*")?\s*\)/;

export const MARKDOWN_LINK = /\[[^\]]*\]\([a-z]+:\/+[^\s)]+\)/;

/** Groups: the video's id on the one site, or on the other. */
export const VIDEO_PAGE =
  /https?:\/\/(?:(?:(?:www\.|m\.)?youtube\.com\/watch\?(?:\S*&)?v=|youtu\.be\/)([\w-]+)|(?:www\.|player\.)?vimeo\.com\/(?:video\/|channels\/[\w-]+\/|groups\/[\w-]+\/videos?\/)?(\d+))/;

export const MEDIA_FILE = /http.*\.(?:mp4|m4[abprv])/;

export const IMAGE_FILE = /.\.(?:gif|jpe?g|png|svg)/i;
