/*
 * Asks for a device's serial number in a modal and saves it to the asset. The typed value lives in
 * the form store under `FORM`, from where `isReady` and `isSaving` are read. `save` hands it to
 * `updateAssetValues`, closes the modal on success, and on a refusal shows a toast and leaves the
 * modal open.
 */
import { AgentSpeech } from '#/agent/speech/AgentSpeech';
import { toastActions } from '#/backend/toasts/toastActions';
import type { FormValues } from '#/core/forms/formRecord';
import { getFormValue, isFormPristine } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { Button } from '#/ui/kit/Button';
import { QvrModal } from '#/ui/modals/QvrModal';
import type { Asset } from '../records';
import { assetThunks, type AssetErrors } from './assetCommands';
import styles from './equipment.module.css';

interface SerialNumberModalProps {
  readonly asset: Asset;
  readonly onClose: () => void;
}

/**
 * The form and the selectors have to use the same name, or the button would watch a different form
 * from the one being filled in.
 */
const FORM = 'EnterSerialNumber';
const LONGEST = 50;

/** Asks for the number by which a device is told from others like it. */
export function SerialNumberModal({ asset, onClose }: SerialNumberModalProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // Needs a value that also differs from the initial one, so an asset that already has a number
  // cannot be saved again unchanged.
  const isReady = useAppSelector(
    (state) => Boolean(getFormValue(state, FORM, 'serial_number')) && !isFormPristine(state, FORM),
  );
  const isSaving = useAppSelector(({ form }) => form[FORM]?.submit === 'running');

  const save = async ({ serial_number: number }: FormValues) => {
    // Holds back an empty or unchanged number here as well, however the submit came about.
    if (!isReady) return;
    try {
      await dispatch(assetThunks.updateAssetValues(asset.id, { serial_number: String(number) }));
      // Reached after the save has succeeded; closing earlier would lose what was typed if the
      // server refuses.
      onClose();
    } catch (errors) {
      const title = formatMessage({ id: 'ui.equipment.serial_refused' });
      // `updateAssetValues` rejects with a list of reasons and not with an `Error`, hence the
      // cast; the first reason becomes the text of the toast.
      const [first] = errors as AssetErrors;
      dispatch(toastActions.error({ title, message: first?.message }));
    }
  };
  return (
    <QvrModal
      open
      size="small"
      closeOnDimmerClick={false}
      header={formatMessage({ id: 'label.enter_your_serial_number' })}
      onClose={onClose}
      content={
        <ErrorForm
          form={FORM}
          initialValues={{ serial_number: asset.serial_number ?? '' }}
          onSubmit={save}
          className={styles.serial}
        >
          <AgentSpeech
            bubbles={[
              formatMessage({ id: 'message.help_us_keep_track_of_your_equipment' }),
              formatMessage({ id: 'message.find_your_hardwares_serial_number' }),
            ]}
          />
          <FormField
            name="serial_number"
            label={formatMessage({ id: 'label.enter_the_serial_number' })}
            placeholder="1234"
            maxLength={LONGEST}
          />
          <Button primary type="submit" loading={isSaving} disabled={!isReady}>
            {formatMessage({ id: 'label.Submit' })}
          </Button>
        </ErrorForm>
      }
    />
  );
}
