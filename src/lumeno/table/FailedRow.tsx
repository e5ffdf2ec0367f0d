import { ErrorFallback, type ErrorFallbackProps } from '#/ui/boundary/ErrorFallback';

export function FailedRow(props: ErrorFallbackProps) {
  return (
    <tr>
      {/* Wider than any table: it ends where the others do. */}
      <td colSpan={1000}>
        <ErrorFallback {...props} />
      </td>
    </tr>
  );
}
