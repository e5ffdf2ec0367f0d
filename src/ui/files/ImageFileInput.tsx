import {
  useEffectEvent,
  useLayoutEffect,
  useRef,
  type ChangeEvent,
  type ComponentProps,
  type MouseEvent,
} from 'react';
import type { FieldInput, FieldMeta } from '#/core/forms/useStoreField';
import { useDefaultValueWarning } from '#/ui/fields/useDefaultValueWarning';

export interface ImageFileInputProps extends Pick<ComponentProps<'input'>, 'id' | 'autoComplete'> {
  /** The kinds to choose from; "*" takes any file. */
  readonly accept?: string;
  /** Opens the front camera ("user") or the rear one ("environment") where the device can. */
  readonly captureType?: 'user' | 'environment';
  readonly handleChange?: (event: ChangeEvent<HTMLInputElement>) => void;
  readonly onClick?: (event: MouseEvent<HTMLInputElement>) => void;
  /** Gets the element and these properties, to open it by `click()` or `promptPicturePicker`; `null` when it goes. */
  readonly setRef: (element: HTMLInputElement | null, props?: ImageFileInputProps) => void;
  /** The value's binding, inside a `FormField`. */
  readonly input?: FieldInput;
  readonly meta?: FieldMeta;
  readonly defaultValue?: unknown;
}

/** The unseen file input behind a screen's own button for pictures. The same file can be chosen again. */
export function ImageFileInput(props: ImageFileInputProps) {
  const { accept = '.png, .jpg, .gif, .jpeg', autoComplete = 'false', id, captureType } = props;
  const element = useRef<HTMLInputElement>(null);
  useDefaultValueWarning(props.defaultValue);

  const tellOwner = useEffectEvent((isThere: boolean) => {
    if (isThere) props.setRef(element.current, props);
    else props.setRef(null);
  });
  useLayoutEffect(() => {
    if (captureType && captureType !== 'user' && captureType !== 'environment') {
      console.warn('captureType must be "user" or "environment"');
    }
  }, [captureType]);
  useLayoutEffect(() => {
    tellOwner(true);
    return () => tellOwner(false);
  }, []);

  return (
    <input
      ref={element}
      type="file"
      hidden
      accept={accept}
      autoComplete={autoComplete}
      id={id}
      capture={captureType === 'user' || captureType === 'environment' ? captureType : undefined}
      onChange={props.handleChange}
      onClick={(event) => {
        event.currentTarget.value = '';
        props.onClick?.(event);
      }}
    />
  );
}
