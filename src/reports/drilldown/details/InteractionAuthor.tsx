/*
 * Shows who is behind an interaction: picture and name on top, department, job role and place
 * below. The facts come from the interaction itself, while the picture comes from the store, where
 * findPicture takes it only if it belongs to the same user. Without such a picture the default
 * avatar stands there.
 */
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { Section } from '#/lumeno/Section';
import { Image } from '#/ui/kit/Image';
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';
import type { Interaction } from '../../dashboard/records';
import styles from './InteractionDetails.module.css';

/** Who has said it. */
export function InteractionAuthor({ interaction }: { readonly interaction: Interaction }) {
  const { formatMessage } = useIntl();
  const picture = useAppSelector(({ dashboard }) =>
    findPicture(dashboard.report.interactionUserDetails, interaction.user_id),
  );
  // An interaction may come without a location. The empty object then leaves all four parts
  // undefined instead of throwing.
  const { country, state, city, building } = interaction.location_hierarchy ?? {};
  return (
    <Section>
      <div className={styles.author}>
        <Image
          circular
          alt=""
          src={picture ?? IMAGE_ASSETS.USER_AVATAR}
          fallback={<Image circular alt="" src={IMAGE_ASSETS.USER_AVATAR} />}
        />
        <FactList
          facts={[
            {
              label: formatMessage({ id: 'console.drill_down.user' }),
              value: interaction.user_name,
            },
          ]}
        />
      </div>
      <FactList
        facts={[
          { label: formatMessage({ id: 'label.department' }), value: interaction.user_department },
          { label: formatMessage({ id: 'label.job_roles' }), value: interaction.user_job_role },
          { label: formatMessage({ id: 'label.country' }), value: country },
          { label: formatMessage({ id: 'ui.people.federal_state' }), value: state },
          { label: formatMessage({ id: 'label.city' }), value: city },
          { label: formatMessage({ id: 'label.building' }), value: building },
        ]}
      />
    </Section>
  );
}

interface KnownAuthor {
  readonly username?: unknown;
  readonly images?: unknown;
}

/** The store may still hold who wrote what was looked at before. */
function findPicture({ username, images }: KnownAuthor, userId: unknown): string | undefined {
  // While the store still holds the details of "anna" and the interaction is by "ben", this gives
  // undefined, so nobody is shown with somebody else's face.
  if (username !== userId || !Array.isArray(images)) return undefined;
  const [image] = images as readonly { readonly picture?: unknown }[];
  // The list may have no first entry, and an entry may have no picture. A blank one counts as
  // none, because the ?? at the caller would let it through and the avatar would not step in.
  return typeof image?.picture === 'string' && image.picture ? image.picture : undefined;
}
