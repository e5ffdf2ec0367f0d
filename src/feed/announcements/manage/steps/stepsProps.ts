import type { Announcement } from '../../records';
import type { useAnnouncementSteps } from './useAnnouncementSteps';

/** What the buttons of an announcement have to know, whatever its status. */
export interface StepsProps {
  readonly id: string;
  readonly announcement: Partial<Announcement>;
  /** A value of `ANNOUNCEMENT_AUDIENCE_TYPES`; null while it is still to be chosen. */
  readonly audience: string | null;
  readonly steps: ReturnType<typeof useAnnouncementSteps>;
}
