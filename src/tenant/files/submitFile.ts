import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { Command } from '#/core/store/command';
import { isFileAccepted } from '#/ui/files/acceptedKinds';
import { refuseFile } from '../refuseFile';
import { tenantThunks } from '../tenantCommands';

/** What the company's store of files takes. */
export const GLOBAL_FILE_TYPES = ['.csv', '.xls', '.xlsx', '.jpeg', '.png', '.jpg', '.xml'].join(
  ', ',
);

/** Uploads a file for the whole company. The client tells of a failure. */
export function submitFile(file: File): Command<Promise<void>> {
  return async (dispatch) => {
    if (!isFileAccepted(file, GLOBAL_FILE_TYPES)) {
      dispatch(refuseFile('message.file_not_supported'));
      return;
    }
    await dispatch(tenantThunks.uploadTenantFile(file));
    dispatch(tellSuccess('message.file_uploaded'));
  };
}
