import { useEffect } from 'react';
import { getFormValues } from '#/core/forms/formSelectors';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { SelectField } from '#/ui/fields/SelectField';
import { Loader } from '#/ui/kit/Loader';
import { BlockFrame } from '#/workflow/blocks/BlockFrame';
import { useSubmitHook } from '#/workflow/blocks/WorkflowStep';
import { WORKFLOW_FORM } from '#/workflow/records';
import { assetThunks } from '../equipment/assetCommands';
import type { Asset } from '../records';
import { ShopFailure } from '../shop/ShopFailure';
import styles from './catalog.module.css';
import { useOwnAssets } from './useOwnAssets';

/** As the server keeps them; the first is spelled so. */
const FREQUENCIES = ['frequenly', 'occasionally', 'rarely', 'never'] as const;

/** Asks people how often they use each of their programs. */
export function SoftwareUtilizationBlock() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { assets, hasFailed, retry } = useOwnAssets('Software');
  useSubmitHook((proceed) => {
    const values = dispatch((_dispatch, getState) => getFormValues(getState(), WORKFLOW_FORM));
    for (const { id, usage_frequency: known } of assets ?? []) {
      const frequency = values[id];
      if (typeof frequency === 'string' && frequency !== (known ?? '')) {
        // People don't wait for it.
        dispatch(assetThunks.changeAssetFrequency(id, frequency, assets)).catch(passOver);
      }
    }
    return proceed();
  });
  if (hasFailed) return <ShopFailure onRetry={retry} />;
  if (!assets) return <Loader />;
  const options = FREQUENCIES.map((value) => ({
    value,
    text: formatMessage({ id: `ui.equipment.used_${value}` satisfies MessageId }),
  }));
  return (
    <BlockFrame className={styles.usage}>
      {assets.map((asset) => (
        <ProgramField key={asset.id} asset={asset} options={options} />
      ))}
    </BlockFrame>
  );
}

interface ProgramFieldProps {
  readonly asset: Asset;
  readonly options: readonly { readonly value: string; readonly text: string }[];
}

function ProgramField({ asset, options }: ProgramFieldProps) {
  const { formatMessage } = useIntl();
  const { id, product_name: label, usage_frequency: known } = asset;
  const { onChange } = useStoreField(`${id}`).input;
  useEffect(() => {
    if (known) onChange(known);
  }, [known, onChange]);
  return (
    <SelectField
      name={`${id}`}
      label={label ?? ''}
      placeholder={formatMessage({ id: 'ui.equipment.usage' })}
      selectOnBlur={false}
      options={options}
    />
  );
}
