/*
 * Lays out the inputs for a company's name, pictures, colours and, where the feature is on, its
 * bot. It holds no values: each input shows its part of the values passed in and reports a change
 * as an object with just the fields concerned. The small Section and TextField components below
 * take message ids and translate them, so the layout itself deals mostly in ids.
 */
import type { ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import type { MessageId } from '#/i18n/messageIds';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Field } from '#/ui/kit/Field';
import { Header } from '#/ui/kit/Header';
import { Input } from '#/ui/kit/Input';
import { BrandingImageField } from './BrandingImageField';
import styles from './BrandingForm.module.css';
import type { BrandingValues, ImageFieldName } from './brandingValues';
import { ColorField } from './ColorField';
import { ColorSample } from './ColorSample';

/**
 * For the three general pictures. The favicon names a list of its own, and the bot's icon names
 * none, which makes BrandingImageField ask for SVG source text instead of a file.
 */
const PICTURES = '.png,.jpg,.gif,.jpeg,.svg';

interface BrandingFieldsProps {
  readonly values: BrandingValues;
  /**
   * False merely leaves the bot's section out; its fields stay in the values as they are.
   */
  readonly hasBotBranding: boolean;
  /**
   * Gets the changed fields alone, so the receiver has to merge them into the rest and not replace
   * the whole.
   */
  readonly onChange: (fields: Partial<BrandingValues>) => void;
}

/**
 * Unticking the box for an own header colour reports two fields in one call, customColorCheckbox
 * false and customColor empty. A colour left behind in the disabled field would otherwise still
 * count as the header's. Ticking it reports the box alone and leaves the colour to be typed.
 */
export function BrandingFields({ values, hasBotBranding, onChange }: BrandingFieldsProps) {
  const { formatMessage } = useIntl();
  // Ties one picture's value and its change to the same field name, so that the two can't drift
  // apart. With favicon, for instance, a chosen file is reported as an object whose only key is
  // favicon.
  const bindImage = (field: ImageFieldName) => ({
    value: values[field],
    onChange: (value: File | string | null) => onChange({ [field]: value }),
  });
  return (
    <div>
      <TextField
        label="console.common.name"
        hint="console.branding.name_hint"
        value={values.name}
        onChange={(name) => onChange({ name })}
      />
      <Section title="console.common.images">
        <BrandingImageField
          {...bindImage('applicationLogo')}
          label="console.branding.logo"
          hint="console.branding.logo_hint"
          accept={PICTURES}
        />
        <BrandingImageField
          {...bindImage('logInPageLogo')}
          label="console.branding.login_logo"
          hint="console.branding.login_logo_hint"
          accept={PICTURES}
        />
        <BrandingImageField
          {...bindImage('backgroundImage')}
          label="console.branding.background"
          hint="console.branding.background_hint"
          accept={PICTURES}
        />
      </Section>
      <Section title="console.branding.colors">
        <ColorField
          label="console.branding.primary_color"
          hint="console.branding.primary_color_hint"
          value={values.primaryColor}
          onChange={(primaryColor) => onChange({ primaryColor })}
        />
        <div className="field">
          <Checkbox
            label={formatMessage({ id: 'console.branding.own_header' })}
            checked={values.customColorCheckbox}
            onChange={({ target: { checked } }) =>
              onChange({ customColorCheckbox: checked, ...(!checked && { customColor: '' }) })
            }
          />
        </div>
        <ColorField
          label="console.branding.header_color"
          hint="console.branding.header_color_hint"
          isLabelHidden
          disabled={!values.customColorCheckbox}
          value={values.customColor}
          onChange={(customColor) => onChange({ customColor })}
        />
        <ColorSample name={values.name} primary={values.primaryColor} header={values.customColor} />
      </Section>
      {hasBotBranding && (
        <Section title="console.branding.bot_section" hint="console.branding.bot_section_hint">
          <TextField
            label="console.branding.bot_name"
            value={values.chatBotName}
            onChange={(chatBotName) => onChange({ chatBotName })}
          />
          <BrandingImageField
            {...bindImage('chatBotIcon')}
            label="console.branding.bot_icon"
            hint="console.branding.bot_icon_hint"
          />
          <BrandingImageField
            {...bindImage('favicon')}
            label="console.branding.favicon"
            accept=".png,.ico,.gif"
          />
        </Section>
      )}
    </div>
  );
}

interface SectionProps {
  readonly title: MessageId;
  readonly hint?: MessageId;
  readonly children: ReactNode;
}

/**
 * Leaves the hint's paragraph out altogether when there is no hint, so no empty line takes up
 * room.
 */
function Section({ title, hint, children }: SectionProps) {
  const { formatMessage } = useIntl();
  return (
    <section className={styles.section}>
      <Header as="h4">{formatMessage({ id: title })}</Header>
      {hint && <p className={styles.hint}>{formatMessage({ id: hint })}</p>}
      {children}
    </section>
  );
}

interface TextFieldProps {
  readonly label: MessageId;
  readonly hint?: MessageId;
  readonly value: string;
  readonly onChange: (value: string) => void;
}

/**
 * Hands on the bare text in place of the event, exactly as typed and with its spaces. A missing
 * hint stays undefined and is never looked up as a message.
 */
function TextField({ label, hint, value, onChange }: TextFieldProps) {
  const { formatMessage } = useIntl();
  return (
    <Field label={formatMessage({ id: label })} hint={hint && formatMessage({ id: hint })}>
      <Input value={value} onChange={(event) => onChange(event.target.value)} />
    </Field>
  );
}
