/*
 * Takes one file per draft key through choosing, removing and sending. What is chosen lives in
 * draftStore, not in the component, so it outlasts the input that chose it. Choosing checks size
 * and kind, then reads the file; sending uploads it and clears the draft on success. Both raise
 * isBusy while they wait, and sending doesn't start while it is up.
 */
import { useMemo } from 'react';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { describeKinds, isFileAccepted } from '#/ui/files/acceptedKinds';
import { getAcceptedFileTypes } from '../chatFormSelectors';
import { chatMessageThunks } from '../chatMessageCommands';
import { getChannelMessages } from '../chatMessageSelectors';
import { draftStore } from './drafts';
import { readAttachment, releaseAttachment } from './readAttachment';

/**
 * In bytes, and inclusive: a file of exactly 25,000,000 passes. A camera picture is measured
 * before it is made smaller.
 */
const LARGEST_FILE = 25_000_000;

/** Chooses a file for a conversation, and sends it. It stays chosen until the server has it. */
export function useAttachment(draftKey: string, channelId: string) {
  const dispatch = useAppDispatch();
  const intl = useIntl();
  const accept = useAppSelector(getAcceptedFileTypes) ?? undefined;
  const allowed = useAppSelector(({ tenant }) => tenant.entity.allowedExtensions);

  const actions = useMemo(() => {
    const refuse = (message: string) => {
      dispatch(toastActions.error({ title: intl.formatMessage({ id: 'label.error' }), message }));
    };
    return {
      choose: async (file: File, isFromCamera = false): Promise<void> => {
        if (file.size > LARGEST_FILE)
          return refuse(intl.formatMessage({ id: 'ui.chat.file_too_large' }));
        const extensions = allowed.join();
        if (!isFromCamera && !isFileAccepted(file, extensions)) {
          const values = { name: file.name, kinds: describeKinds(extensions, intl) };
          return refuse(intl.formatMessage({ id: 'ui.files.refused' }, values));
        }
        draftStore.change(draftKey, () => ({ isBusy: true }));
        const attachment = await readAttachment(file, isFromCamera);
        // The old picture keeps its address until the new file has been read, so its preview stays
        // valid meanwhile. It must be released before the change below, after which the draft no
        // longer knows that address.
        releaseAttachment(draftStore.get(draftKey).attachment);
        draftStore.change(draftKey, () => ({ attachment, isBusy: false }));
      },
      remove: () => {
        releaseAttachment(draftStore.get(draftKey).attachment);
        draftStore.change(draftKey, () => ({ attachment: undefined }));
      },
      send: async (): Promise<void> => {
        const { attachment, isBusy } = draftStore.get(draftKey);
        if (!attachment || isBusy) return;
        const { file, uploadName } = attachment;
        // Taken before the upload, so that the file's own message, should it arrive, is dated
        // later. In a conversation without messages this is '', which every other string exceeds.
        const unansweredSince = dispatch(readNewestDate(channelId));
        draftStore.change(draftKey, () => ({ isBusy: true }));
        try {
          await dispatch(
            chatMessageThunks.sendFile(file, channelId, uploadName, uploadName !== undefined),
          );
          actions.remove();
        } catch (error) {
          // The person was told, and may try again.
          if (isHttpFailure(error) && !error.response) {
            // Without a response it is open whether the server got the file, so the draft keeps it
            // with the date that useArrivedAttachment compares. If another file was chosen
            // meanwhile, the draft is returned as it is, which the store takes as no change.
            draftStore.change(draftKey, (draft) =>
              draft.attachment === attachment
                ? { attachment: { ...attachment, unansweredSince } }
                : draft,
            );
          }
        } finally {
          draftStore.change(draftKey, () => ({ isBusy: false }));
        }
      },
    };
  }, [allowed, channelId, dispatch, draftKey, intl]);

  return { ...actions, accept };
}

function readNewestDate(channelId: string): Command<string> {
  return (_dispatch, getState) =>
    getChannelMessages(getState(), channelId)?.at(-1)?.sys_date_created ?? '';
}
