import { useState } from 'react';
import { useFieldCheck } from '#/core/forms/useFieldCheck';
import { useStoreField } from '#/core/forms/useStoreField';
import { useIntl } from '#/i18n/useIntl';
import { HierarchyLevels } from '#/people/hierarchy/HierarchyLevels';
import { LOCATION_TREE } from '#/people/hierarchy/hierarchyTrees';
import { useHierarchySelect } from '#/people/hierarchy/useHierarchySelect';
import { Button } from '#/ui/kit/Button';
import { Fields } from '#/ui/kit/Fields';
import { BlockModal } from '#/ui/modals/BlockModal';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { FixedAnswer } from '../FixedAnswer';
import { PickTile } from '../PickTile';
import { YesNoField } from '../YesNoField';
import type { workAddressDefinition } from './inputDefinitions';
import styles from './inputs.module.css';

/** Where somebody works, and whether they come there at all. */
export function WorkAddressBlock({
  id,
  inputRequired,
  readOnly,
}: BlockProps<typeof workAddressDefinition>) {
  const { formatMessage } = useIntl();
  const [isOpen, setOpen] = useState(false);
  const [placeField, remoteField] = [`${id}-0`, `${id}-1`];
  const { value, onChange } = useStoreField(placeField).input;
  const isRemote = useStoreField(remoteField).input.value === true;
  useFieldCheck(placeField, inputRequired ? (place) => !place : undefined);

  const choice = useHierarchySelect({
    tree: LOCATION_TREE,
    defaultSelectedNodeID: Number(value) || undefined,
    onChange: (place) => onChange(place?.id ?? null),
  });
  const [name, ...surroundings] = choice.confirmed
    .flatMap((place) => choice.nodes[place]?.name ?? [])
    .toReversed();
  const label = formatMessage({ id: 'label.work_address' });
  const remote = formatMessage({ id: 'label.remote_worker' });
  return (
    <BlockFrame>
      {readOnly && name ? (
        <FixedAnswer label={label} text={name} />
      ) : (
        <Fields label={label} required={inputRequired}>
          <PickTile
            aria-haspopup="dialog"
            chosen={name}
            description={surroundings.join(', ')}
            aria-busy={choice.isLoading}
            onClick={() => setOpen(true)}
          >
            {formatMessage({ id: 'label.find_your_location' })}
          </PickTile>
        </Fields>
      )}
      {!readOnly && <YesNoField name={remoteField} label={remote} />}
      {readOnly && isRemote && <p className={styles.fixed}>{remote}</p>}
      <BlockModal
        open={isOpen}
        modalTitle={label}
        modalActions={
          <Button
            primary
            size="large"
            disabled={choice.path.length === 0}
            onClick={(event) => {
              choice.confirm(event);
              setOpen(false);
            }}
          >
            {formatMessage({ id: 'label.set_my_location' })}
          </Button>
        }
        onClose={() => {
          choice.reset();
          setOpen(false);
        }}
      >
        <HierarchyLevels choice={choice} />
      </BlockModal>
    </BlockFrame>
  );
}
