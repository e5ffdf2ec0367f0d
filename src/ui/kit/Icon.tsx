import type { ComponentProps } from 'react';
import { classNames } from './classNames';
import { ICONS, type IconName } from './icons';
import { lateModule } from './lateModule';

export interface IconProps extends Omit<ComponentProps<'svg'>, 'name'> {
  readonly name: IconName;
  /** For a name out of a record: stands in its place where there is no such icon. */
  readonly fallback?: IconName;
  /** Says what the icon means where no text does. Without it screen readers skip the icon. */
  readonly title?: string;
  /** In the tenant's colour. */
  readonly primary?: boolean;
  /** One and a half times, or three times, as large as the text around it. */
  readonly size?: 'large' | 'huge';
}

type IconTable = Partial<Record<IconName, (typeof ICONS)['close']>>;

const NO_ICON = [512, 512, [], '', ''] as const;

const useLateIcons = lateModule(() => import('./lateIcons'));

/** An icon as large as the text around it and in its colour: `<Icon name="close" />`. */
export function Icon({ name, fallback, title, primary, size, className, ...rest }: IconProps) {
  const early = (ICONS as IconTable)[name];
  const late: IconTable | undefined = useLateIcons(!early)?.LATE_ICONS;
  // Until a late icon is there, its place stays free, so that nothing moves.
  const standIn = late && fallback && ((ICONS as IconTable)[fallback] ?? late[fallback]);
  const [width, height, , , path] = (early ?? late?.[name] ?? standIn)?.icon ?? NO_ICON;
  return (
    <svg
      {...rest}
      className={classNames('ui', size, primary && 'primary', 'icon', className)}
      viewBox={`0 0 ${width} ${height}`}
      {...(title ? { role: 'img', 'aria-label': title } : { 'aria-hidden': true })}
    >
      <path d={String(path)} />
    </svg>
  );
}
