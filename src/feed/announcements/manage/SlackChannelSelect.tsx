/*
 * Joins the channels known to the store with those the announcement was saved with, then offers
 * them in a dropdown for several choices or lists the chosen names for reading. The choice itself
 * is a list of channel ids in the form field slack_channels, so names have to be found through the
 * joined options.
 */
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppSelector } from '#/core/store/hooks';
import { joinNames } from '#/i18n/joinNames';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import type { SlackWorkspace } from '../records';

interface SlackChannelSelectProps {
  readonly readOnly: boolean;
  /** Those that it was saved with. They have a name here even when the list of all channels doesn't come. */
  readonly stored: readonly SlackWorkspace[];
}

/** The channels that get it. */
export function SlackChannelSelect({ readOnly, stored }: SlackChannelSelectProps) {
  const { formatMessage } = useIntl();
  const known = useAppSelector(
    ({ announcement }) => announcement.slackChannels.slackChannelsOptions,
  );
  // Stored channels that are already known are left out, so the known entry wins. With ids A and B
  // known and A and C stored, only C is added, named by its workspace and channel.
  const others = stored
    .flatMap(({ name, channels }) =>
      channels.map((channel) => ({ value: channel.id, text: `${name}/${channel.name}` })),
    )
    .filter(({ value }) => !known.some((option) => option.value === value));
  const options = [...known, ...others];
  const { input } = useStoreField('slack_channels');
  // A field without a value counts as no channel chosen.
  const chosen = (input.value ?? []) as readonly string[];
  if (readOnly) {
    // Names come in the order of the options, not in the order of choosing, and an id without an
    // option is left out. The Set below removes equal names.
    const names = options.filter(({ value }) => chosen.includes(value)).map(({ text }) => text);
    const label = formatMessage({ id: 'label.selected_slack_channels' });
    return <FactList facts={[{ label, value: joinNames([...new Set(names)]), isWide: true }]} />;
  }
  return (
    <Field
      label={formatMessage({ id: 'label.available_slack_channels' })}
      hint={formatMessage({ id: 'label.available_slack_channels_description' })}
      controlId="slack_channels"
    >
      <Dropdown
        multiple
        search
        placeholder={formatMessage({ id: 'label.available_slack_channels_placeholder' })}
        options={options}
        value={chosen}
        onChange={(ids) => input.onChange(ids)}
      />
    </Field>
  );
}
