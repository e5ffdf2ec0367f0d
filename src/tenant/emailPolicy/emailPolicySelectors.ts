import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store/rootState';

export const getEmailDomainValues = (state: RootState) => state.emailPolicies.emailDomains.values;

/** The domain of the company's e-mail addresses. */
export const getSelectedEmailDomain = createSelector([getEmailDomainValues], (domains) =>
  domains?.find(({ is_primary_for_email: isSelected }) => isSelected),
);
