import { useLeaveGuard } from '#/core/routes/useLeaveGuard';
import { AbandonQuestion } from '../actions/AbandonQuestion';

interface LeaveQuestionProps {
  readonly isDirty: boolean;
  /** In the page's own words. */
  readonly question?: string;
  /** What the addresses of several pages begin with that share the changes. */
  readonly area?: string;
}

/**
 * Asks before somebody leaves a page with changes that aren't saved, by a link, the browser's buttons or a reload:
 * `<LeaveQuestion isDirty={form.dirty} />`.
 */
export function LeaveQuestion({ isDirty, question, area }: LeaveQuestionProps) {
  const { isAsking, leave, stay } = useLeaveGuard(isDirty, area);
  return <AbandonQuestion open={isAsking} question={question} onCancel={stay} onConfirm={leave} />;
}
