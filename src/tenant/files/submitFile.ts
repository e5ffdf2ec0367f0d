import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { isFileAccepted } from '#/ui/files/acceptedKinds';
import { refuseFile } from '../refuseFile';
import { tenantThunks } from '../tenantCommands';

/** What the company's store of files takes. */
export const GLOBAL_FILE_TYPES = ['.csv', '.xls', '.xlsx', '.jpeg', '.png', '.jpg', '.xml'].join(
  ', ',
);

/** Uploads a file for the whole company, and tells whether that has worked. Of a failure people hear from the client. */
export function submitFile(file: File): Command<Promise<boolean>> {
  return async (dispatch) => {
    if (!isFileAccepted(file, GLOBAL_FILE_TYPES)) {
      dispatch(refuseFile('message.file_not_supported'));
      return false;
    }
    try {
      await dispatch(tenantThunks.uploadTenantFile(file));
    } catch (error) {
      passOver(error);
      return false;
    }
    dispatch(tellSuccess('message.file_uploaded'));
    return true;
  };
}
