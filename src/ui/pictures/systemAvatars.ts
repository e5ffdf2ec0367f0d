import { getImageAddress } from './getImageAddress';

const FILES = [1, 2, 3, 4, 5, 6].map((number) => `avatars/system_avatar_0${number}.svg`);

/** The pictures of the system's own participants, by the path that the back end gives for them. */
export const SYSTEM_AVATAR_IMAGES: Readonly<Record<string, string>> = Object.fromEntries(
  FILES.map((file) => [`/images/${file}`, getImageAddress(file)]),
);
