import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { isFileAccepted } from '#/ui/files/acceptedKinds';
import { FileUploadField } from '#/ui/files/FileUploadField';
import { Button } from '#/ui/kit/Button';
import type { TenantImageType } from '../records';
import { refuseFile } from '../refuseFile';
import { tenantThunks } from '../tenantCommands';
import styles from './linkMetadata.module.css';
import { useMetaImage } from './useMetaImage';

const PICTURES = '.png, .jpg, .gif, .jpeg';

/** Gives the company's links a picture, another one, or none. */
export function LinkImage() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const image = useMetaImage();
  const isUploading = useAppSelector(({ tenant }) => tenant.uploadTenantImage.isLoading);
  const isRemoving = useAppSelector(({ tenant }) => tenant.images.imageLoading !== null);
  const submit = (file: File) => dispatch(submitImage('meta', file));
  return (
    <>
      <FileUploadField
        uploadFieldId="meta_image"
        label={formatMessage({ id: 'console.link_metadata.image_hint' })}
        accept={PICTURES}
        isLoading={isUploading}
        onFileSubmit={submit}
        onRefuse={(file) => void submit(file)}
      />
      {image && (
        <Button
          basic
          negative
          icon="trash"
          className={styles.remove}
          loading={isRemoving}
          disabled={isUploading}
          onClick={() => void dispatch(tenantThunks.removeTenantImage(image.id)).catch(passOver)}
        >
          {formatMessage({ id: 'label.remove' })}
        </Button>
      )}
    </>
  );
}

/** Tells whether that has worked. Of a failure people hear from the client. */
function submitImage(type: TenantImageType, file: File): Command<Promise<boolean>> {
  return async (dispatch) => {
    if (isFileAccepted(file, PICTURES)) {
      return dispatch(tenantThunks.uploadTenantImage(type, file));
    }
    dispatch(refuseFile('message.file_type_not_supported_tenant_image'));
    return false;
  };
}
