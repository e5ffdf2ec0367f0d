import { useEffect } from 'react';
import { shallowEqual } from 'react-redux';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';
import { classNames } from '#/ui/kit/classNames';
import { AgentPicture } from '#/ui/pictures/AgentPicture';
import { DEFAULT_BOT_ICON } from '#/ui/pictures/defaultBotIcon';
import type { AgentMood } from '#/ui/pictures/drawings/AgentFigure';
import { TENANT_IMAGE_TYPES } from '../records';
import { tenantThunks } from '../tenantCommands';
import styles from './ChatBotIcon.module.css';
import { useChatBotIcon } from './useChatBotIcon';

interface ChatBotIconProps {
  /** As high as the text around it unless told otherwise. */
  readonly size?: 'large' | 'fill';
  /** Of the agent's picture. */
  readonly mood?: AgentMood;
  readonly className?: string;
}

/**
 * The virtual agent's icon in the company's colour; nothing as long as the company has no images. Where there is room
 * for more than an icon, a company without one of its own gets the agent's picture.
 */
export function ChatBotIcon({ size, mood, className }: ChatBotIconProps) {
  const dispatch = useAppDispatch();
  const { hasImages, isLoaded, isOwnEnabled, url } = useAppSelector(selectIcon, shallowEqual);
  const { chatBotIconSVG, isLoadingChatBotIcon } = useChatBotIcon(isOwnEnabled, url);

  useEffect(() => {
    if (!hasImages) void dispatch(tenantThunks.loadMissingImages());
  }, [dispatch, hasImages]);

  if (isLoadingChatBotIcon) return null;
  if (size === 'fill' && isLoaded && chatBotIconSVG === DEFAULT_BOT_ICON) {
    return <AgentPicture mood={mood} isSmall={!mood} />;
  }
  if (!hasImages) return null;
  const mask = `url("${chatBotIconSVG}")`;
  return (
    <span
      className={classNames('primary icon', styles.icon, size && styles[size], className)}
      style={{ maskImage: mask }}
      aria-hidden
    />
  );
}

/** One question for all: a list may show the agent beside each of its entries. */
function selectIcon(state: RootState) {
  const { loaded, values } = state.tenant.images;
  return {
    hasImages: values.length > 0,
    isLoaded: loaded,
    isOwnEnabled: Boolean(getTenantFeatureFlags(state)['customBranding']),
    url: values.find(({ type }) => type === TENANT_IMAGE_TYPES.BOT)?.svg,
  };
}
