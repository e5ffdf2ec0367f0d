import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store/rootState';

/** The terms of the screens for which a company may have its own word. */
export const TENANT_CUSTOM_LABELS = {
  MENTOR: {
    key: 'label.custom.mentor',
    /** The languages it can be given in, the usual one first. */
    locale: ['en'],
    /** Texts refer to it as "[[tenant.mentor]]"; without a word of the company it reads as it stands here. */
    name: 'mentor',
  },
} as const;

export const LANGUAGE_OPTIONS = [{ key: 1, text: 'EN', value: 'en' }] as const;

type LabelName = (typeof TENANT_CUSTOM_LABELS)[keyof typeof TENANT_CUSTOM_LABELS]['name'];

export interface TenantLabelValues {
  readonly tenant: Readonly<Record<LabelName, string>> & {
    readonly name: string | undefined;
    readonly phone_number: string | null | undefined;
  };
}

/** What texts with placeholders such as "[[tenant.mentor]]" are filled from. */
export const selectTenantLabelValues = createSelector(
  [
    (state: RootState) => state.tenant.entity.value,
    (state: RootState) => state.tenant.localization.list,
  ],
  (tenant, labels): TenantLabelValues => {
    const words = Object.values(TENANT_CUSTOM_LABELS).map(({ key, name }) => [
      name,
      labels.find((label) => label.key === key)?.text ?? name,
    ]);
    return {
      tenant: {
        name: tenant?.name,
        phone_number: tenant?.phone_number,
        ...(Object.fromEntries(words) as Record<LabelName, string>),
      },
    };
  },
);
