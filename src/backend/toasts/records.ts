export type ToastKind = 'error' | 'info' | 'success' | 'warn';

/** A short notice that floats over the screen and goes away by itself. */
export interface ToastRecord {
  readonly title?: string | number;
  readonly message?: string | null;
  readonly className: ToastKind;
  /** `action` is shown in the notice; `click` runs when the notice is clicked. */
  readonly clickHandler?: { readonly action: string; readonly click: () => void } | null;
  /** Milliseconds. */
  readonly dismissAfter: number | null;
  readonly key: string;
  readonly style: boolean;
}
