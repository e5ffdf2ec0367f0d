import { useLeaveGuard } from '#/core/routes/useLeaveGuard';
import { AbandonQuestion } from '../actions/AbandonQuestion';

/**
 * Asks before somebody leaves a page with changes that aren't saved, by a link, the browser's buttons or a reload:
 * `<LeaveQuestion isDirty={form.dirty} />`.
 */
export function LeaveQuestion({ isDirty }: { readonly isDirty: boolean }) {
  const { isAsking, leave, stay } = useLeaveGuard(isDirty);
  return <AbandonQuestion open={isAsking} onCancel={stay} onConfirm={leave} />;
}
