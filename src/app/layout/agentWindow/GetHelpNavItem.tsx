import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { ChatBotIcon } from '#/tenant/images/ChatBotIcon';

/** Opens the virtual agent's window, under the company's own name for it. */
export function GetHelpNavItem({ onClick }: { readonly onClick: () => void }) {
  const { formatMessage } = useIntl();
  const ownLabel = useAppSelector(({ appUI }) => appUI.menuCustomization?.getHelpLabel);
  return (
    <li className="nav-get-help">
      <button type="button" aria-haspopup="dialog" onClick={onClick}>
        <ChatBotIcon />
        <span>{ownLabel || formatMessage({ id: 'label.navigation_tellwyn_get_help' })}</span>
      </button>
    </li>
  );
}
