import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';
import { classNames } from '#/ui/kit/classNames';
import { TENANT_IMAGE_TYPES } from '../records';
import { tenantThunks } from '../tenantCommands';
import styles from './ChatBotIcon.module.css';
import { useChatBotIcon } from './useChatBotIcon';

interface ChatBotIconProps {
  /** As high as the text around it unless told otherwise. */
  readonly size?: 'large' | 'fill';
  readonly className?: string;
}

/** The virtual agent's icon in the company's colour; nothing as long as the company has no images. */
export function ChatBotIcon({ size, className }: ChatBotIconProps) {
  const dispatch = useAppDispatch();
  const hasImages = useAppSelector(({ tenant }) => tenant.images.values.length > 0);
  const url = useAppSelector(
    ({ tenant }) => tenant.images.values.find(({ type }) => type === TENANT_IMAGE_TYPES.BOT)?.svg,
  );
  const isOwnEnabled = useAppSelector((state) =>
    Boolean(getTenantFeatureFlags(state)['customBranding']),
  );
  const { chatBotIconSVG, isLoadingChatBotIcon } = useChatBotIcon(isOwnEnabled, url);

  useEffect(() => {
    if (!hasImages) void dispatch(tenantThunks.loadMissingImages());
  }, [dispatch, hasImages]);

  if (!hasImages || isLoadingChatBotIcon) return null;
  const mask = `url("${chatBotIconSVG}")`;
  return (
    <span
      className={classNames('primary icon', styles.icon, size && styles[size], className)}
      style={{ maskImage: mask }}
      aria-hidden
    />
  );
}
