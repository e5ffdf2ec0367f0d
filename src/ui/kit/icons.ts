import { faThumbsUp as faThumbsUpOutline } from '@fortawesome/free-regular-svg-icons/faThumbsUp';
import type { IconDefinition } from '@fortawesome/free-solid-svg-icons';
import { faArrowDown } from '@fortawesome/free-solid-svg-icons/faArrowDown';
import { faArrowLeft } from '@fortawesome/free-solid-svg-icons/faArrowLeft';
import { faArrowUp } from '@fortawesome/free-solid-svg-icons/faArrowUp';
import { faBars } from '@fortawesome/free-solid-svg-icons/faBars';
import { faBell } from '@fortawesome/free-solid-svg-icons/faBell';
import { faBookmark } from '@fortawesome/free-solid-svg-icons/faBookmark';
import { faCalendar } from '@fortawesome/free-solid-svg-icons/faCalendar';
import { faCartShopping } from '@fortawesome/free-solid-svg-icons/faCartShopping';
import { faCheck } from '@fortawesome/free-solid-svg-icons/faCheck';
import { faChevronDown } from '@fortawesome/free-solid-svg-icons/faChevronDown';
import { faChevronLeft } from '@fortawesome/free-solid-svg-icons/faChevronLeft';
import { faChevronRight } from '@fortawesome/free-solid-svg-icons/faChevronRight';
import { faChevronUp } from '@fortawesome/free-solid-svg-icons/faChevronUp';
import { faCircleCheck } from '@fortawesome/free-solid-svg-icons/faCircleCheck';
import { faCircleExclamation } from '@fortawesome/free-solid-svg-icons/faCircleExclamation';
import { faCircleInfo } from '@fortawesome/free-solid-svg-icons/faCircleInfo';
import { faCircleQuestion } from '@fortawesome/free-solid-svg-icons/faCircleQuestion';
import { faComments } from '@fortawesome/free-solid-svg-icons/faComments';
import { faEllipsis } from '@fortawesome/free-solid-svg-icons/faEllipsis';
import { faEllipsisVertical } from '@fortawesome/free-solid-svg-icons/faEllipsisVertical';
import { faGear } from '@fortawesome/free-solid-svg-icons/faGear';
import { faHouse } from '@fortawesome/free-solid-svg-icons/faHouse';
import { faListCheck } from '@fortawesome/free-solid-svg-icons/faListCheck';
import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass';
import { faPaperclip } from '@fortawesome/free-solid-svg-icons/faPaperclip';
import { faPaperPlane } from '@fortawesome/free-solid-svg-icons/faPaperPlane';
import { faPen } from '@fortawesome/free-solid-svg-icons/faPen';
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus';
import { faRightFromBracket } from '@fortawesome/free-solid-svg-icons/faRightFromBracket';
import { faSliders } from '@fortawesome/free-solid-svg-icons/faSliders';
import { faTriangleExclamation } from '@fortawesome/free-solid-svg-icons/faTriangleExclamation';
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash';
import { faUser } from '@fortawesome/free-solid-svg-icons/faUser';
import { faUsers } from '@fortawesome/free-solid-svg-icons/faUsers';
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark';
import type { LATE_ICONS } from './lateIcons';

/**
 * The icons of the first screens, each from a file of its own: what two parts of the build share is never divided. All
 * others stand in `lateIcons.ts`, which loads when one of them is shown.
 */
export const ICONS = {
  add: faPlus,
  'arrow down': faArrowDown,
  'arrow left': faArrowLeft,
  'arrow up': faArrowUp,
  attach: faPaperclip,
  bars: faBars,
  bell: faBell,
  bookmark: faBookmark,
  calendar: faCalendar,
  cart: faCartShopping,
  chat: faComments,
  check: faCheck,
  'check circle': faCircleCheck,
  'chevron down': faChevronDown,
  'chevron left': faChevronLeft,
  'chevron right': faChevronRight,
  'chevron up': faChevronUp,
  close: faXmark,
  configure: faGear,
  edit: faPen,
  'ellipsis horizontal': faEllipsis,
  'ellipsis vertical': faEllipsisVertical,
  'exclamation circle': faCircleExclamation,
  'help circle': faCircleQuestion,
  home: faHouse,
  'info circle': faCircleInfo,
  search: faMagnifyingGlass,
  send: faPaperPlane,
  'sign out': faRightFromBracket,
  sliders: faSliders,
  tasks: faListCheck,
  'thumbs up outline': faThumbsUpOutline,
  trash: faTrash,
  user: faUser,
  users: faUsers,
  warning: faTriangleExclamation,
} satisfies Record<string, IconDefinition>;

export type IconName = keyof typeof ICONS | keyof typeof LATE_ICONS;
