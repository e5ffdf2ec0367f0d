import { startsWithMatcher } from '#/core/utilities/startsWithMatcher';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { findUserImage } from '#/people/avatars/findUserImage';
import { getUserInitials } from '#/people/avatars/getUserInitials';
import { PersonPicture } from '#/people/avatars/PersonPicture';
import { UserAvatar } from '#/people/avatars/UserAvatar';
import { ListItem } from '#/ui/lists/ListItem';
import { HighlightedText } from '#/ui/text/HighlightedText';
import type { UserResult } from '../records';
import type { ResultLineProps } from './resultLine';
import styles from './results.module.css';

const { hasStartsWithMatches } = startsWithMatcher;

export function UserSearchResult({ result, userInput, ...rest }: ResultLineProps<UserResult>) {
  const { formatMessage } = useIntl();
  const name = formatName(result);
  const reason = findReason(result, userInput, formatMessage({ id: 'label.department' }));
  return (
    <ListItem
      {...rest}
      isSearchResult
      image={<Picture user={result} />}
      name={<HighlightedText as="span" text={name} term={userInput} />}
      content={result.title && <HighlightedText as="span" text={result.title} term={userInput} />}
      email={
        result.email && (
          <div className={styles.email}>
            <HighlightedText as="span" text={result.email} term={userInput} />
          </div>
        )
      }
      description={
        reason && (
          <>
            {withLabel(reason.label)}
            <HighlightedText as="span" text={reason.text} term={userInput} />
          </>
        )
      }
    />
  );
}

/** What comes with the result spares a request for each person. */
function Picture({ user }: { readonly user: UserResult }) {
  const { pk, images, nickname, last_name } = user;
  if (!images) return <UserAvatar userId={pk} />;
  return (
    <PersonPicture
      userId={pk}
      initials={getUserInitials({ nickname, last_name })}
      addresses={[findUserImage({ images }, 'PROFILE')?.picture]}
    />
  );
}

/** Why somebody was found whose name and title don't tell. */
function findReason(user: UserResult, userInput: string, departmentLabel: string) {
  const fits = (text: unknown): text is string =>
    typeof text === 'string' && hasStartsWithMatches(text, userInput);
  if (fits(formatName(user)) || fits(user.title)) return undefined;
  if (fits(user.department)) return { label: departmentLabel, text: user.department };
  for (const [kind, text] of Object.entries(user.location?.ancestry ?? {})) {
    if (kind !== 'ancestry_id_list' && fits(text)) return { label: toWords(kind), text };
  }
  return undefined;
}

function formatName({ nickname, last_name: lastName }: UserResult): string {
  return [nickname, lastName].filter(Boolean).join(' ');
}

/** "postal_code" gives "Postal Code". */
function toWords(key: string): string {
  return key
    .split('_')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');
}
