import { useId, type ChangeEvent } from 'react';
import { deviceServices } from '#/backend/shells/deviceServices';
import { platformDetect } from '#/backend/shells/platformDetect';
import { supportChannelThunks } from '#/agent/supportChannelCommands';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Menu, type MenuItem } from '#/ui/kit/Menu';
import { useCaseRoom } from '../subscribers/caseRoom';

interface AttachMenuProps {
  /** Kinds of file that the chooser proposes. */
  readonly accept?: string;
  readonly disabled: boolean;
  readonly isLoading: boolean;
  /** The agent takes codes. */
  readonly isSupportChannel: boolean;
  readonly onFile: (file: File, isFromCamera: boolean) => void;
}

/** The ways to attach something: the file chooser, and on a device what it has besides. */
export function AttachMenu({
  accept,
  disabled,
  isLoading,
  isSupportChannel,
  onFile,
}: AttachMenuProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const caseRoom = useCaseRoom();
  const inputId = useId();
  const chooseFile = () => document.getElementById(inputId)?.click();
  const takePicture = (source: 'Image' | 'Camera') =>
    deviceServices.takePicture(source, (file) => onFile(file, true));
  const scanCode = () =>
    deviceServices.scanCode((text) => dispatch(supportChannelThunks.proccessQRCode(text)));

  const items: MenuItem[] = [];
  if (deviceServices.hasFileChooser()) {
    items.push({
      text: formatMessage({ id: 'ui.chat.attachment' }),
      icon: 'attach',
      onSelect: chooseFile,
    });
  }
  if (platformDetect.isMobileShell()) {
    if (isSupportChannel) {
      items.push({
        text: formatMessage({ id: 'ui.chat.scan_code' }),
        icon: 'qr code',
        onSelect: scanCode,
      });
    } else {
      items.push(
        {
          text: formatMessage({ id: 'ui.chat.choose_picture' }),
          icon: 'image',
          onSelect: () => takePicture('Image'),
        },
        {
          text: formatMessage({ id: 'ui.chat.take_picture' }),
          icon: 'camera',
          onSelect: () => takePicture('Camera'),
        },
      );
    }
  }

  if (caseRoom?.addSubscribers) {
    items.push({
      text: formatMessage({ id: 'ui.chat.subscribers' }),
      icon: 'user plus',
      onSelect: caseRoom.addSubscribers,
    });
  }

  const handleChange = ({ target }: ChangeEvent<HTMLInputElement>) => {
    const file = target.files?.[0];
    if (file) onFile(file, false);
    // Choosing the same file again is a new choice.
    target.value = '';
  };
  const button = {
    transparent: true,
    circular: true,
    disabled,
    loading: isLoading,
    'aria-label': formatMessage({ id: 'ui.chat.attach' }),
  };
  return (
    <>
      <input
        id={inputId}
        type="file"
        hidden
        accept={accept}
        data-testid="chat-file"
        onChange={handleChange}
      />
      {items.length > 1 ? (
        <Menu placement="top start" items={items} trigger={<Button {...button} icon="add" />} />
      ) : (
        <Button {...button} icon={items[0]?.icon} onClick={items[0]?.onSelect} />
      )}
    </>
  );
}
