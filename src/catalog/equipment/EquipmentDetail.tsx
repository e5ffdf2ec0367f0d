/*
 * Shows one asset in the detail column and loads it by itself when the store lacks it.
 * `EquipmentDetail` reads the asset from the store, and its effect runs `loadMissing` as long as
 * the asset is neither there nor expected from a running list load. The outcome comes back as
 * `hasFailed`, which swaps the loader for a retry. Once the asset stands in the store,
 * `AssetFacts` and `DeviceActions` draw it.
 */
import { useEffect, useState } from 'react';
import { writeCalendarDay } from '#/core/dates/writeCalendarDay';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Image } from '#/ui/kit/Image';
import { Loader } from '#/ui/kit/Loader';
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';
import type { Asset } from '../records';
import { ShopFailure } from '../shop/ShopFailure';
import { assetThunks } from './assetCommands';
import { DeviceActions } from './DeviceActions';
import styles from './equipment.module.css';
import { EquipmentFrame } from './EquipmentFrame';

interface EquipmentDetailProps {
  readonly equipmentID: string | number;
  readonly active?: boolean;
}

/** A thing that the person has, and the help there is for it. Give it a key of the thing. */
export function EquipmentDetail({ equipmentID, active = false }: EquipmentDetailProps) {
  const dispatch = useAppDispatch();
  // The id may come as text, but the store is searched with `===`: "42" has to become 42 to be
  // found.
  const id = Number(equipmentID);
  const asset = useAppSelector((state) => state.asset.assetItems.find((one) => one.id === id));
  const isListLoading = useAppSelector((state) => state.asset.isLoading);
  const [hasFailed, setFailed] = useState(false);
  // A failure makes this false, so the effect does not ask again in a loop. A retry clears
  // `hasFailed`, this turns true once more and the effect runs again.
  const isMissing = !asset && !isListLoading && !hasFailed;
  useEffect(() => {
    if (isMissing) void dispatch(loadMissing(id)).then(setFailed);
  }, [dispatch, id, isMissing]);
  return (
    <EquipmentFrame active={active} title={asset?.product_name ?? undefined}>
      {asset ? (
        <>
          <AssetFacts asset={asset} />
          <DeviceActions asset={asset} />
        </>
      ) : hasFailed ? (
        <ShopFailure onRetry={() => setFailed(false)} />
      ) : (
        <Loader size="large" />
      )}
    </EquipmentFrame>
  );
}

/**
 * Whether it could not be had. The list of what the person has may come later and leave it out: then it is loaded again.
 */
function loadMissing(id: number): Command<Promise<boolean>> {
  return async (dispatch, getState) => {
    // `loadOneAsset` does not reject when the request fails, so the outcome has to be read from
    // the store afterwards.
    await dispatch(assetThunks.loadOneAsset(id));
    const { assetItems, isLoadingAssetStatus } = getState().asset;
    // If another caller is already loading this asset, the command returns at once with the status
    // still set. That must not count as a failure, so the answer is false then.
    return !isLoadingAssetStatus[id] && assetItems.every((asset) => asset.id !== id);
  };
}

function AssetFacts({ asset }: { readonly asset: Asset }) {
  const { formatMessage } = useIntl();
  const { date_acquired: acquired, date_warranty_expires: refresh, serial_number: serial } = asset;
  const picture = asset.product_images?.[0]?.image_480;
  // Rows without a value are dropped: an asset with a serial number and no dates gives a single
  // row, and one with none of the three gives no `dl`.
  const facts = (
    [
      ['ui.equipment.serial', serial],
      ['ui.equipment.purchased', acquired && writeCalendarDay(acquired)],
      ['ui.equipment.refresh', refresh && writeCalendarDay(refresh)],
    ] as const
  ).filter(([, value]) => value);
  const line = asset.product_short_description;
  return (
    <div className={styles.about}>
      {picture && (
        <Image
          src={picture}
          alt=""
          className={styles.picture}
          fallback={<Image src={IMAGE_ASSETS.PRODUCT_IMAGE} alt="" className={styles.picture} />}
        />
      )}
      <div className={styles.words}>
        {line && <p>{line}</p>}
        {facts.length > 0 && (
          <dl className={styles.facts}>
            {facts.map(([id, value]) => (
              <div key={id}>
                <dt>{withLabel(formatMessage({ id }))}</dt>
                <dd>{value}</dd>
              </div>
            ))}
          </dl>
        )}
      </div>
    </div>
  );
}
