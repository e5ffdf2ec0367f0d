import { useEffect, useRef } from 'react';
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import type { FormValues } from '#/core/forms/formRecord';
import { getFormValues } from '#/core/forms/formSelectors';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Loader } from '#/ui/kit/Loader';
import { BlockFrame } from '#/workflow/blocks/BlockFrame';
import type { BlockProps } from '#/workflow/blocks/createBlock';
import { useOnce } from '#/workflow/blocks/useOnce';
import { useSubmitHook } from '#/workflow/blocks/WorkflowStep';
import { WORKFLOW_FORM } from '#/workflow/records';
import { assetThunks } from '../equipment/assetCommands';
import type { Asset } from '../records';
import { ShopFailure } from '../shop/ShopFailure';
import styles from './catalog.module.css';
import type { equipmentCheckDefinition } from './catalogDefinitions';
import { useOwnAssets } from './useOwnAssets';

/** Asks people whether they still have their devices. They give up only what they take the tick away from. */
export function EquipmentCheckBlock({ id }: BlockProps<typeof equipmentCheckDefinition>) {
  const dispatch = useAppDispatch();
  const { assets, hasFailed, retry } = useOwnAssets('Hardware');
  const doOnce = useOnce();
  /** Devices that the server may take for given up since an earlier press. */
  const told = useRef(new Set<number>());
  useSubmitHook(async (proceed) => {
    const values = dispatch((_dispatch, getState) => getFormValues(getState(), WORKFLOW_FORM));
    const given = findGivenUp(assets ?? [], id, values);
    const returned = assets?.filter(
      (asset) => told.current.has(asset.id) && !given.includes(asset.id),
    );
    if (returned?.length) {
      await doOnce(returned, () => dispatch(assetThunks.returnAssets(returned)));
    }
    told.current = new Set(given);
    if (given.length > 0) {
      await doOnce(given.join(' '), () => dispatch(assetThunks.removeArrayOfAssets(given, assets)));
    }
    await proceed();
  });
  if (hasFailed) return <ShopFailure onRetry={retry} />;
  if (!assets) return <Loader />;
  return (
    <BlockFrame>
      <ul className={styles.devices}>
        {assets.map((asset, index) => (
          <li key={asset.id} className={styles.device}>
            <DeviceField name={`${id}${index}`} asset={asset} />
          </li>
        ))}
      </ul>
    </BlockFrame>
  );
}

/** A field that says nothing keeps its device. */
function findGivenUp(assets: readonly Asset[], id: string, values: FormValues): readonly number[] {
  return assets
    .filter((_asset, index) => values[`${id}${index}`] === false)
    .map((asset) => asset.id);
}

function DeviceField({ name, asset }: { readonly name: string; readonly asset: Asset }) {
  const { formatMessage } = useIntl();
  const { value, onChange } = useStoreField(name).input;
  useEffect(() => onChange(true), [onChange]);
  const { date_acquired: acquired, product_name: title, serial_number: serial } = asset;
  const isGivenUp = value === false;
  return (
    <Checkbox
      checked={!isGivenUp}
      onChange={(event) => onChange(event.target.checked)}
      label={
        <span className={styles.facts}>
          <strong>{title}</strong>
          {acquired && (
            <span>
              {formatMessage(
                { id: 'ui.equipment.received' },
                { date: formatLocalizedDate(acquired) },
              )}
            </span>
          )}
          {serial && <span>{withLabel(formatMessage({ id: 'ui.equipment.serial' }), serial)}</span>}
          {isGivenUp && (
            <span className={styles.given}>{formatMessage({ id: 'ui.equipment.given_up' })}</span>
          )}
        </span>
      }
    />
  );
}
