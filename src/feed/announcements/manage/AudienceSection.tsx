/*
 * Shows who gets the announcement and, in a general draft, lets people choose between direct
 * recipients and Slack channels. The groups are read from the form, so the number in the heading
 * follows changes before they are saved. The audience belongs to the parent and is changed through
 * onAudienceChange. What is on view follows from it: the channels for Slack, the groups for
 * people, or both when a Slack announcement has recipients as well.
 */
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppSelector } from '#/core/store/hooks';
import { formatMessage as formatCount } from '#/i18n/formatMessage';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Loader } from '#/ui/kit/Loader';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import { countRecipients, hasToldGroups, isAnnouncementBusy } from '../announcementSelectors';
import { AnnouncementAudienceGroups } from '../audience/AnnouncementAudienceGroups';
import {
  ANNOUNCEMENT_AUDIENCE_TYPES,
  ANNOUNCEMENT_TYPES,
  NEW_ANNOUNCEMENT,
  type Announcement,
  type AnnouncementGroup,
} from '../records';
import { FormSection } from './FormSection';
import { SlackChannelSelect } from './SlackChannelSelect';

/**
 * The dropdown offers these in the order in which the constant lists them.
 */
const AUDIENCES = Object.values(ANNOUNCEMENT_AUDIENCE_TYPES);
const { DIRECT_TO_USER, SLACK } = ANNOUNCEMENT_AUDIENCE_TYPES;

interface AudienceSectionProps {
  readonly id: string;
  readonly announcement: Partial<Announcement>;
  readonly isDraft: boolean;
  readonly type: string;
  /** A value of `ANNOUNCEMENT_AUDIENCE_TYPES`; null while it is still to be chosen. */
  readonly audience: string | null;
  /**
   * Decides whether the kind of audience is mentioned at all, as a choice or as a fact. The
   * channels themselves depend on the audience alone.
   */
  readonly hasSlack: boolean;
  /** Given while nobody knows which channels there are. */
  readonly onRetrySlack?: () => void;
  /**
   * Matters only while the groups are still unknown; it then decides between a loader and an empty
   * place.
   */
  readonly isLoading: boolean;
  readonly onAudienceChange: (audience: string) => void;
}

/** Who gets it: people, or everybody in some channels of Slack. */
export function AudienceSection({ id, announcement, ...props }: AudienceSectionProps) {
  const { isDraft, type, audience, hasSlack, onRetrySlack, isLoading, onAudienceChange } = props;
  const { formatMessage } = useIntl();
  const groups = useStoreField('groups').input.value as readonly AnnouncementGroup[] | undefined;
  const isBusy = useAppSelector((state) => isAnnouncementBusy(state, id));
  // A new announcement has no stored groups to wait for. For a stored one, groups that haven't
  // come yet are not the same as no groups: until they are told, the heading has no number and the
  // groups aren't shown, so nobody reads a zero as a fact.
  const isKnown = id === NEW_ANNOUNCEMENT || hasToldGroups(announcement);
  // Undefined while the audience is null, which leaves out the hint below the dropdown.
  const shown = AUDIENCES.find(({ value }) => value === audience);
  // With Slack chosen and 3 people in the groups this is 3, so the groups are shown under the
  // channels. With 0 only the channels appear.
  const count = countRecipients(groups);
  // People beside channels must not go unseen.
  const isDirect = audience === DIRECT_TO_USER.value || (audience === SLACK.value && count > 0);
  // A survey gets no choice here. After publishing, the kind is shown as a plain fact instead of a
  // dropdown.
  const canChoose = isDraft && type === ANNOUNCEMENT_TYPES.GENERAL.value;

  // The count is written in front and also given to the message, so that the wording of the noun
  // can depend on it.
  const people = `${count} ${formatCount({ id: 'label.user', value: count })}`;
  const title = formatMessage({ id: 'label.audience' });
  return (
    <FormSection title={isDirect && isKnown ? `${title} (${people})` : title}>
      {canChoose && onRetrySlack && (
        <output>
          {formatMessage({ id: 'ui.announcements.no_slack_channels' })}{' '}
          <TryAgainButton onTry={onRetrySlack} />
        </output>
      )}
      {canChoose && hasSlack && (
        <Field
          label={formatMessage({ id: 'label.type' })}
          hint={shown && formatMessage({ id: shown.description })}
        >
          <Dropdown
            placeholder={formatMessage({ id: 'label.choose_an_option' })}
            options={AUDIENCES.map(({ value, text }) => ({
              value: value as string,
              text: formatMessage({ id: text }),
            }))}
            value={audience}
            onChange={onAudienceChange}
          />
        </Field>
      )}
      {hasSlack && !isDraft && shown && (
        <FactList
          facts={[
            {
              label: formatMessage({ id: 'label.type' }),
              value: formatMessage({ id: shown.text }),
            },
          ]}
        />
      )}
      {audience === SLACK.value && (
        <SlackChannelSelect
          readOnly={!isDraft}
          stored={announcement.bot_channels_list?.bot_channels_dict ?? []}
        />
      )}
      {isDirect && !isKnown && isLoading && <Loader />}
      {isDirect && isKnown && (
        <AnnouncementAudienceGroups announcementId={id} readOnly={!isDraft} disabled={isBusy} />
      )}
    </FormSection>
  );
}
