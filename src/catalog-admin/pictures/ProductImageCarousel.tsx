import { useRef, useState } from 'react';
import { askToConfirm } from '#/backend/shells/askToConfirm';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { ImageFileInput } from '#/ui/files/ImageFileInput';
import { Button } from '#/ui/kit/Button';
import { Buttons } from '#/ui/kit/Buttons';
import { Image } from '#/ui/kit/Image';
import { Label } from '#/ui/kit/Label';
import { Loader } from '#/ui/kit/Loader';
import { getImageSource, type GalleryImage } from '#/ui/movement/getImageSource';
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';
import { useFocusBack } from '../useFocusBack';
import { hasOrder, pictureThunks, type PictureOwner } from './pictureCommands';
import styles from './ProductImageCarousel.module.css';

export interface ProductImageCarouselProps {
  readonly images: readonly GalleryImage[];
  /** Given, its pictures can be moved and deleted, and new ones added. */
  readonly owner?: PictureOwner;
  /** With so many pictures, no further one can be added. */
  readonly limit?: number;
  /** A word about the owner: its status. */
  readonly ribbon?: string;
}

const NO_PICTURE = <Image src={IMAGE_ASSETS.PRODUCT_IMAGE} alt="" />;

/**
 * The pictures of a product or bundle in the console: one large, all of them small.
 *
 * `<ProductImageCarousel images={product.images} owner={{ productID: product.id }} />`
 */
export function ProductImageCarousel({
  images,
  owner,
  limit = 8,
  ribbon,
}: ProductImageCarouselProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const part = useFocusBack();
  const input = useRef<HTMLInputElement>(null);
  const [isBusy, setBusy] = useState(false);
  // Another number of pictures begins at the first one again.
  const [selected, setSelected] = useState({ place: 0, of: images.length });
  const place = selected.of === images.length ? selected.place : 0;
  const picture = images[place];
  const select = (next: number) => setSelected({ place: next, of: images.length });

  const run = async (command: Command<Promise<void>>) => {
    setBusy(true);
    // People have heard of a failure.
    await dispatch(command).catch(passOver);
    setBusy(false);
  };
  const move = (step: 1 | -1) => {
    const neighbour = images[place + step];
    if (!owner || !picture || !neighbour) return;
    const next = images.with(place, neighbour).with(place + step, picture);
    select(place + step);
    void run(pictureThunks.orderPictures(owner, next));
  };
  const remove = async () => {
    if (!owner || !picture) return;
    const text = 'console.pictures.delete_question';
    if (!(await askToConfirm({ text, content: 'label.are_you_sure' }))) return;
    await run(pictureThunks.deletePicture(owner, picture.id));
  };
  const nameMove = formatMessage({ id: 'console.pictures.move' });
  return (
    <div ref={part} className={styles.carousel}>
      <div className={styles.large} aria-busy={isBusy || undefined}>
        <div>
          <Image
            src={picture && (picture.image_480 || getImageSource(picture))}
            alt=""
            fallback={NO_PICTURE}
          />
          {ribbon && (
            <Label ribbon tone="warning">
              {ribbon}
            </Label>
          )}
        </div>
        {isBusy && <Loader className={styles.loader} />}
      </div>
      {owner && picture && (
        <div className={styles.controls}>
          {hasOrder(owner) && (
            <Buttons>
              <Button
                basic
                size="small"
                icon="chevron left"
                aria-label={formatMessage({ id: 'console.pictures.move_left' })}
                disabled={isBusy}
                // Whoever has just moved it here by keyboard keeps the focus.
                aria-disabled={place === 0 || undefined}
                onClick={() => move(-1)}
              >
                {nameMove}
              </Button>
              <Button
                basic
                size="small"
                icon="chevron right"
                iconAtEnd
                aria-label={formatMessage({ id: 'console.pictures.move_right' })}
                disabled={isBusy}
                aria-disabled={place === images.length - 1 || undefined}
                onClick={() => move(1)}
              >
                {nameMove}
              </Button>
            </Buttons>
          )}
          <Button
            basic
            negative
            size="small"
            icon="trash"
            disabled={isBusy}
            onClick={() => void remove()}
          >
            {formatMessage({ id: 'label.delete' })}
          </Button>
        </div>
      )}
      <ul className={styles.thumbs}>
        {images.map((image, index) => (
          <li key={image.id}>
            <button
              type="button"
              aria-label={formatMessage({ id: 'ui.gallery.picture' }, { place: index + 1 })}
              aria-current={index === place || undefined}
              onClick={() => select(index)}
            >
              <Image src={getImageSource(image)} alt="" fallback={NO_PICTURE} />
            </button>
          </li>
        ))}
        {owner && images.length < limit && (
          <li>
            <Button
              basic
              icon="add"
              className={styles.add}
              aria-label={formatMessage({ id: 'console.pictures.add' })}
              disabled={isBusy}
              onClick={() => input.current?.click()}
            />
            <ImageFileInput
              id="1001"
              setRef={(element) => void (input.current = element)}
              handleChange={({ target }) => {
                const file = target.files?.[0];
                if (file) void run(pictureThunks.addPicture(owner, file, images.length));
              }}
            />
          </li>
        )}
      </ul>
    </div>
  );
}
