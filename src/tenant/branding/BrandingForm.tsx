/*
 * Joins the branding fields, the previews and the save in one form. The draft gives the saved
 * values and the edited ones side by side: the fields show the edited, the previews the saved. A
 * save hands both to saveBranding, and the draft is reset only when no failure came back, so a
 * refused save leaves the edits on the screen.
 */
import { useState } from 'react';
import { tellFailure } from '#/backend/toasts/tellFailure';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { Tenant } from '#/core/tenant/records';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';
import { useIntl } from '#/i18n/useIntl';
import { SaveForm } from '#/lumeno/admin/page/SaveForm';
import { Section } from '#/lumeno/Section';
import { useChatBotIcon } from '../images/useChatBotIcon';
import { BrandingFields } from './BrandingFields';
import styles from './BrandingForm.module.css';
import { BrandingPreviews } from './BrandingPreviews';
import { type BrandingValues, isColorValid } from './brandingValues';
import { saveBranding } from './saveBranding';
import { useBrandingDraft } from './useBrandingDraft';

interface BrandingFormProps {
  readonly tenant: Tenant;
  readonly isLoading: boolean;
}

export function BrandingForm({ tenant, isLoading }: BrandingFormProps) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const images = useAppSelector((state) => state.tenant.images.values);
  // A flag that the tenant doesn't have counts as off.
  const hasBotBranding = useAppSelector((state) =>
    Boolean(getTenantFeatureFlags(state)['customBranding']),
  );
  const botImage = images.find(({ type }) => type === 'bot');
  const icon = useChatBotIcon(hasBotBranding, botImage?.svg);
  const { saved, values, isDirty, change, reset } = useBrandingDraft(tenant, images);
  const [isSaving, setSaving] = useState(false);
  // SaveForm gets one flag for two waits: the refresh that BrandingSettings has begun, and the
  // save itself.
  const isBusy = isLoading || isSaving;
  const canSave = areColorsComplete(values);

  const handleSubmit = async () => {
    setSaving(true);
    // Only pasted source is a string; a saved icon is an object and changes nothing here. An empty
    // string passes this test too, so the reset has to come second.
    if (typeof values.chatBotIcon === 'string') icon.setNewChatBotIcon(values.chatBotIcon);
    if (!values.chatBotIcon) icon.resetChatBotIcon();
    // Only the first failure is told. None at all means that the save went through.
    const [failure] = await dispatch(saveBranding(tenant, saved, values));
    setSaving(false);
    if (failure) {
      dispatch(tellFailure('label.error', failure));
      return;
    }
    reset();
    dispatch(tellSuccess('console.branding.saved'));
  };

  return (
    <SaveForm
      isDirty={isDirty}
      canSave={canSave}
      isSaving={isBusy}
      onSave={() => void handleSubmit()}
      onReset={reset}
      saveLabel={intl.formatMessage({ id: 'console.common.save_changes' })}
    >
      <Section title={intl.formatMessage({ id: 'console.branding.title' })}>
        <div className={styles.columns}>
          <BrandingFields values={values} hasBotBranding={hasBotBranding} onChange={change} />
          <div>
            <p className={styles.hint}>
              {intl.formatMessage({ id: 'console.branding.previews_hint' })}
            </p>
            <BrandingPreviews
              saved={saved}
              botIcon={icon.chatBotIconSVG}
              hasBotBranding={hasBotBranding}
            />
          </div>
        </div>
      </Section>
    </SaveForm>
  );
}

/** A header colour of its own has to be named, and each colour has to be one. */
function areColorsComplete({ primaryColor, customColor, customColorCheckbox }: BrandingValues) {
  // With the box ticked and no colour typed this is false. With the box unticked an empty colour
  // will do, since isColorValid accepts empty text.
  const isHeaderNamed = !customColorCheckbox || customColor !== '';
  return isHeaderNamed && isColorValid(primaryColor) && isColorValid(customColor);
}
