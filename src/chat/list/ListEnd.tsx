import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { Loader } from '#/ui/kit/Loader';
import { NextPageMarker } from '#/ui/movement/NextPageMarker';
import { channelThunks } from '../channelCommands';
import type { ListedChannelType } from '../records';
import styles from './MessagesList.module.css';

/** Below the conversations: loads the next ones as soon as somebody comes near. */
export function ListEnd({ channelType }: { readonly channelType: ListedChannelType }) {
  const dispatch = useAppDispatch();
  const next = useAppSelector(({ socialize }) => socialize.pagination[channelType].next);
  const { error, isLoading } = useAppSelector(
    ({ socialize }) => socialize.channelsStatus[channelType],
  );
  if (!next) return null;
  return (
    <div className={styles.end}>
      {/* A ring that turns out of sight would still slow the page down. */}
      {isLoading && <Loader />}
      <NextPageMarker
        key={next}
        isReady={!isLoading && !error}
        onReach={() => {
          dispatch(channelThunks.loadChannels(channelType))?.catch(passOver);
        }}
      />
    </div>
  );
}
