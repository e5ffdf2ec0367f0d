import { useState } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { OBJECT_REFERENCE_TYPES } from '#/core/utilities/objectReferenceTypes';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { Icon } from '#/ui/kit/Icon';
import type { IconName } from '#/ui/kit/icons';
import { lateModule } from '#/ui/kit/lateModule';
import type { Asset } from '../records';
import { assetActions } from './assetActions';
import { listDeviceActions, type DeviceAction } from './listDeviceActions';
import styles from './equipment.module.css';
import { SerialNumberModal } from './SerialNumberModal';
import { useIsShopOpen } from './useIsShopOpen';

interface ActionText {
  readonly icon: IconName;
  readonly header: MessageId;
  readonly content: MessageId;
  /** What the conversation with the agent begins with. */
  readonly intent?: string;
}

const TEXTS: Readonly<Record<DeviceAction, ActionText>> = {
  report: {
    icon: 'help circle',
    header: 'ui.equipment.report',
    content: 'ui.equipment.report_hint',
    intent: 'Asset.Report-Issue',
  },
  serial: {
    icon: 'qr code',
    header: 'label.enter_your_serial_number',
    content: 'message.help_us_keep_track_of_your_gear',
  },
  order: { icon: 'tag', header: 'ui.equipment.order', content: 'ui.equipment.order_hint' },
  lost: {
    icon: 'location',
    header: 'ui.equipment.lost',
    content: 'ui.equipment.lost_hint',
    intent: 'Asset.Report-Stolen',
  },
  retire: {
    icon: 'mobile',
    header: 'ui.equipment.retire',
    content: 'ui.equipment.retire_hint',
    intent: 'Asset.Retire-Device',
  },
};

const useLateChat = lateModule(() => import('./DeviceChat'));

/** The help there is for a thing. */
export function DeviceActions({ asset }: { readonly asset: Asset }) {
  const dispatch = useAppDispatch();
  const isShopOpen = useIsShopOpen();
  const [opened, setOpened] = useState<DeviceAction>();
  const isSupportOpen = useAppSelector((state) => state.asset.isSupportModalOpen);
  // Else the window would open again, and report the thing once more, with the agent's next conversation.
  if (opened && !isSupportOpen) setOpened(undefined);

  const open = (action: DeviceAction) => {
    dispatch(assetActions.startSupportModal());
    setOpened(action);
  };
  const close = () => setOpened(undefined);
  const intent = opened && TEXTS[opened].intent;
  const late = useLateChat(intent !== undefined);
  const actions = listDeviceActions(asset.categories_all).filter(
    (action) => action !== 'order' || isShopOpen,
  );
  return (
    <>
      <ul className={styles.actions}>
        {actions.map((action) => (
          <li key={action}>
            <ActionSection action={action} onClick={() => open(action)} />
          </li>
        ))}
      </ul>
      {late && intent && (
        <late.DeviceChat
          intent={intent}
          parameters={[{ [OBJECT_REFERENCE_TYPES.ASSET]: asset.id }]}
          onClose={close}
        />
      )}
      {opened === 'serial' && <SerialNumberModal asset={asset} onClose={close} />}
    </>
  );
}

interface ActionSectionProps {
  readonly action: DeviceAction;
  readonly onClick: () => void;
}

function ActionSection({ action, onClick }: ActionSectionProps) {
  const { formatMessage } = useIntl();
  const { icon, header, content } = TEXTS[action];
  const inside = (
    <>
      <Icon name={icon} className={styles.icon} />
      <span>
        <strong>{formatMessage({ id: header })}</strong>
        <span>{formatMessage({ id: content })}</span>
      </span>
      <Icon name="chevron right" />
    </>
  );
  return action === 'order' ? (
    <Link to={appRoutes.genPath('app.catalog')} className={styles.action}>
      {inside}
    </Link>
  ) : (
    <button type="button" aria-haspopup="dialog" className={styles.action} onClick={onClick}>
      {inside}
    </button>
  );
}
