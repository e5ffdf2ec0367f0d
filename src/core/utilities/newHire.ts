/** The kind of person whose onboarding progress is listed. */
export const NEW_HIRE = 'NEW_HIRE';
