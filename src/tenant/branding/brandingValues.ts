import type { Tenant } from '#/core/tenant/records';
import type { TenantImageRecord, TenantImageType } from '../records';

/** A picture that the company has, a new one, or none. The agent's icon comes as the source text of an SVG. */
export type ImageValue = TenantImageRecord | File | string | null;

export type ImageFieldName =
  | 'applicationLogo'
  | 'backgroundImage'
  | 'logInPageLogo'
  | 'chatBotIcon'
  | 'favicon';

/** What administrators choose of the company's looks. */
export interface BrandingValues extends Readonly<Record<ImageFieldName, ImageValue>> {
  readonly name: string;
  readonly primaryColor: string;
  /** Whether the header has a colour of its own. */
  readonly customColorCheckbox: boolean;
  readonly customColor: string;
  readonly chatBotName: string;
}

/** In the order in which new pictures are saved. */
export const IMAGE_FIELDS = [
  ['applicationLogo', 'logo'],
  ['backgroundImage', 'background'],
  ['logInPageLogo', 'alternate_logo'],
  ['chatBotIcon', 'bot'],
  ['favicon', 'favicon'],
] as const satisfies readonly (readonly [ImageFieldName, TenantImageType])[];

export function readBranding(
  { name, branding_obj: branding }: Tenant,
  images: readonly TenantImageRecord[],
): BrandingValues {
  const findImage = (type: TenantImageType) =>
    images.findLast((image) => image.type === type) ?? null;
  return {
    name,
    primaryColor: branding?.color_primary ?? '',
    customColorCheckbox: Boolean(branding?.header_color),
    customColor: branding?.header_color ?? '',
    chatBotName: branding?.chatbot_name ?? '',
    applicationLogo: findImage('logo'),
    backgroundImage: findImage('background'),
    logInPageLogo: findImage('alternate_logo'),
    chatBotIcon: findImage('bot'),
    favicon: findImage('favicon'),
  };
}

/** A number sign, and 3 or 6 hexadecimal digits. No colour at all is fine, too. */
export function isColorValid(text: string): boolean {
  return text === '' || /^#([\da-f]{3}){1,2}$/i.test(text);
}

export function isNewImage(value: ImageValue): value is File | string {
  return value instanceof File || (typeof value === 'string' && value !== '');
}
