import { useStoreField } from '#/core/forms/useStoreField';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';

/** The channels that get it. */
export function SlackChannelSelect({ readOnly }: { readonly readOnly: boolean }) {
  const { formatMessage } = useIntl();
  const options = useAppSelector(
    ({ announcement }) => announcement.slackChannels.slackChannelsOptions,
  );
  const { input } = useStoreField('slack_channels');
  const chosen = (input.value ?? []) as readonly string[];
  if (readOnly) {
    const names = options.filter(({ value }) => chosen.includes(value)).map(({ text }) => text);
    const label = formatMessage({ id: 'label.selected_slack_channels' });
    return <FactList facts={[{ label, value: [...new Set(names)].join(', '), isWide: true }]} />;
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
