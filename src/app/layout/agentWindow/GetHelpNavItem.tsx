import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { ChatBotIcon } from '#/tenant/images/ChatBotIcon';

interface GetHelpNavItemProps {
  readonly onClick: () => void;
  /** Somebody points at it, or has come to it by the keyboard. */
  readonly onNear?: () => void;
}

/** Opens the virtual agent's window, under the company's own name for it. */
export function GetHelpNavItem({ onClick, onNear }: GetHelpNavItemProps) {
  const { formatMessage } = useIntl();
  const ownLabel = useAppSelector(({ appUI }) => appUI.menuCustomization?.getHelpLabel);
  return (
    <li className="nav-get-help">
      <button
        type="button"
        aria-haspopup="dialog"
        onClick={onClick}
        onPointerEnter={onNear}
        onFocus={onNear}
      >
        {/* The icon comes late, or never: its place is kept. */}
        <span>
          <ChatBotIcon />
        </span>
        <span>{ownLabel || formatMessage({ id: 'label.navigation_tellwyn_get_help' })}</span>
      </button>
    </li>
  );
}
