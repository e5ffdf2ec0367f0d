import { OBJECT_REFERENCE_TYPES } from '#/core/utilities/objectReferenceTypes';
import { ONBOARD_ACTIVITY_CATEGORIES } from '#/onboarding/activityCategories';
import { TellwynBotAvatar } from '#/tenant/images/TellwynBotAvatar';
import { UserAvatar } from '#/people/avatars/UserAvatar';
import { Image } from '#/ui/kit/Image';
import type { LineIcon } from '#/ui/pictures/createLineIcon';
import { findPathPicture } from '#/ui/pictures/findPathPicture';
import { ANNOUNCEMENT_CATEGORIES } from '../announcementTables';
import { isForced } from '../cardTexts';
import { CARD_BEHAVIOR_TYPES, CARD_TYPES, type Card } from '../records';
import styles from './card.module.css';

interface CardImageProps {
  readonly card: Card;
  readonly currentUserId: number;
}

/** What a card is about, or whom: an icon, a picture or a face. */
export function CardImage({ card, currentUserId }: CardImageProps) {
  if (card.type === CARD_TYPES.TYPE_GREETING) return <TellwynBotAvatar />;
  const picture = findPicture(card);
  if (typeof picture === 'number') return <UserAvatar userId={picture} isProfileLink />;
  if (picture === undefined) {
    return <UserAvatar userId={findPerson(card) ?? currentUserId} isProfileLink />;
  }
  if (typeof picture === 'string') {
    // A drawing from elsewhere stays a picture, too: as a part of the page its scripts would run.
    return <Image src={picture} alt="" circular className={styles.picture} />;
  }
  return <PictureIcon icon={picture} />;
}

function PictureIcon({ icon: Icon }: { readonly icon: LineIcon }) {
  return (
    <span className={styles.icon}>
      <Icon />
    </span>
  );
}

/** An icon, an address, somebody's id, or nothing where the card's own person is shown. */
function findPicture(card: Card): LineIcon | string | number | undefined {
  const { type, asset_id: assetId, card_meta: meta } = card;
  const isAboutPerson = card.asset_model === OBJECT_REFERENCE_TYPES.APP_USER && Boolean(assetId);
  if (type === CARD_TYPES.TYPE_TODO && isAboutPerson) return Number(assetId);
  if (isForced(card)) {
    const { url } = card.frontend_blob?.card_image ?? {};
    return url ? findPathPicture(url) : getCategoryIcon();
  }
  if (type === CARD_TYPES.TYPE_ANNOUNCEMENT) return getCategoryIcon(meta?.announcement_category);
  return type === CARD_TYPES.TYPE_TODO
    ? getActivityIcon(meta?.onboard_activity_category)
    : undefined;
}

function getCategoryIcon(name = 'Generic Announcement'): LineIcon {
  return (ANNOUNCEMENT_CATEGORIES[name] ?? ANNOUNCEMENT_CATEGORIES['Generic Announcement'])!
    .element;
}

function getActivityIcon(name: string | undefined): LineIcon {
  return ONBOARD_ACTIVITY_CATEGORIES[name ?? 'Generic Activity']?.image ?? getCategoryIcon();
}

const TYPES_ABOUT_OBJECT: readonly unknown[] = [
  CARD_TYPES.TYPE_CONVERSATION,
  CARD_TYPES.TYPE_EVENT,
  CARD_TYPES.TYPE_LINK,
];

function findPerson(card: Card): number | null | undefined {
  const isEscalation =
    card.type === CARD_TYPES.TYPE_THIRD_PANEL &&
    card.behavior_type === CARD_BEHAVIOR_TYPES.ESCALATE;
  const isAboutObject = TYPES_ABOUT_OBJECT.includes(card.type) || isEscalation;
  return isAboutObject ? card.object_id : card.assigned_user;
}
