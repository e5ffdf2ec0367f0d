import { useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { NewestLoad } from '#/core/store/NewestLoad';
import { drawArea, type PictureArea } from './drawPicture';
import { loadImage, type OpenedPicture } from './openPicture';
import type { Rotation } from './photoOrientation';
import { profileImageEditing } from './profileImageEditing';

const NEXT_TURN: Readonly<Record<Rotation, Rotation>> = { 0: 90, 90: 180, 180: 270, 270: 0 };

/** The picture that somebody has chosen, and what they do with it before it is saved. */
export function useEditedPicture() {
  const dispatch = useAppDispatch();
  const [work] = useState(() => new NewestLoad());
  const [picture, setPicture] = useState<OpenedPicture>();
  const [rotation, setRotation] = useState<Rotation>(0);
  const [area, setArea] = useState<PictureArea>();

  /** Says whether there is a picture to edit now. */
  const open = async (file: File): Promise<boolean> => {
    const opened = await work.begin(dispatch(profileImageEditing.openPicture(file)));
    if (!opened || opened === 'dropped') return false;
    setPicture(opened);
    setRotation(opened.rotation);
    setArea(undefined);
    return true;
  };
  const forget = () => {
    work.drop();
    setPicture(undefined);
  };
  /** Says whether it is saved, and nobody has gone on to something else meanwhile. */
  const save = async (size: { width: number; height: number }): Promise<boolean> => {
    if (!picture || !area) return false;
    const upload = async () => {
      const source = await loadImage(picture.address);
      const drawn = await drawArea(source, rotation, area, size);
      await dispatch(profileImageEditing.savePicture('PROFILE', drawn));
    };
    return (await work.begin(upload())) !== 'dropped';
  };
  const rotate = () => setRotation(NEXT_TURN[rotation]);
  return { picture, rotation, isFramed: area !== undefined, open, forget, save, rotate, setArea };
}
