import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Toggle } from '#/ui/kit/Toggle';
import { CHANNELS, FAQ_EDITOR, type Channel, type NotificationPolicy } from './records';

interface ChannelSwitchProps {
  readonly policy: NotificationPolicy;
  readonly channel: Channel;
  /** Nobody gets anything on this channel. */
  readonly isOff: boolean;
  /** Ends when it is known whether that is stored. */
  readonly onSwitch: (
    policy: NotificationPolicy,
    channel: Channel,
    isOn: boolean,
  ) => Promise<unknown>;
}

/** Whether a notification goes out on a channel. A press shows at once, and goes back when it can't be stored. */
export function ChannelSwitch({ policy, channel, isOff, onSwitch }: ChannelSwitchProps) {
  const { formatMessage } = useIntl();
  const [wish, setWish] = useState<{ readonly isOn: boolean }>();
  const isStored = policy.conditions.some(({ type }) => type === channel);
  return (
    <Toggle
      aria-label={withLabel(formatMessage({ id: CHANNELS[channel] }), policy.name)}
      checked={wish?.isOn ?? isStored}
      disabled={isOff || (policy.audience === FAQ_EDITOR && channel !== 'EMAIL')}
      onChange={({ target }) => {
        const pressed = { isOn: target.checked };
        setWish(pressed);
        void onSwitch(policy, channel, pressed.isOn).finally(() =>
          // By now it may have been pressed again.
          setWish((last) => (last === pressed ? undefined : last)),
        );
      }}
    />
  );
}
