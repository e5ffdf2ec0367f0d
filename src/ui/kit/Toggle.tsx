import { Choice, type CheckboxProps } from './Checkbox';

/** A switch that takes effect at once: `<Toggle label="Notifications" checked={isOn} onChange={handleChange} />`. */
export function Toggle(props: Omit<CheckboxProps, 'indeterminate'>) {
  return <Choice {...props} kind="toggle" />;
}
