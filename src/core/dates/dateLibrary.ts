import dayjs from 'dayjs';
import duration from 'dayjs/plugin/duration';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);
dayjs.extend(localizedFormat);
dayjs.extend(relativeTime);
dayjs.extend(duration);

/** The date library with what it needs. Texts are read by `readDate` alone: the library takes wrong ones for right. */
export { dayjs };
export type { Dayjs, ManipulateType as DateUnit } from 'dayjs';
