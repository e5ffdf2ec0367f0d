/*
 * Shows a question's assignee, status, texts and routing, and lets them be edited in one store
 * form. `readFaqInfo` turns the record into initial values, a department found through the route
 * may fill an empty one, and saving compares the form with these same values. The department
 * drives category and team: `PlaceField` reads the current choice from the form state, limits its
 * search to it and starts anew when it changes. Reading and editing use the same fields, switched
 * by `isEditing`.
 */
import { useCallback, useMemo } from 'react';
import { formActions } from '#/core/forms/formActions';
import { formThunks } from '#/core/forms/formCommands';
import type { FormValues } from '#/core/forms/formRecord';
import { getFormValue } from '#/core/forms/formSelectors';
import { pickChanges } from '#/core/forms/pickChanges';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { StoreSaveForm } from '#/lumeno/admin/page/StoreSaveForm';
import { useFormEditing } from '#/lumeno/admin/page/useFormEditing';
import { Section } from '#/lumeno/Section';
import { DropdownField } from '#/ui/fields/DropdownField';
import { FormField } from '#/ui/fields/FormField';
import { SearchDropdownField } from '#/ui/fields/SearchDropdownField';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import { Button } from '#/ui/kit/Button';
import { Fields } from '#/ui/kit/Fields';
import { faqChangeThunks } from '../../faqChangeCommands';
import { useAssigneeSearch } from '../../frame/useAssigneeSearch';
import { useWorkStatusOptions } from '../../frame/useWorkStatusOptions';
import { useOpenFaq } from '../openFaq';
import { FaqInfoHelp } from './FaqInfoHelp';
import { findDepartment, lookUpPlaces, searchPlaces, type PlaceKind } from './faqInfoSearch';
import { readFaqInfo, type FaqInfo } from './readFaqInfo';

/**
 * The form's key in the store. Editing state, resets, field changes and `PlaceField` have to use
 * the same one.
 */
const FORM = 'FaqInfo';

/** Who looks after a question, and where it leads those whom the answer doesn't help. */
export function FaqInfoTab({
  params: { departmentID = '0' },
}: RouteViewProps<'admin.faqsV2.detail.info'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { faq } = useOpenFaq();
  const [isEditing, setEditing] = useFormEditing(FORM);
  const people = useAssigneeSearch();
  const statuses = useWorkStatusOptions();
  // Worked out again only when the list brings another record object.
  const stored = useMemo(() => readFaqInfo(faq), [faq]);
  // A question of nobody's begins with the department in whose list it was found.
  const isHomeless = !stored.service_department && departmentID !== '0';
  // With '12' in the route and no department stored, this looks up the department with id 12. With
  // '0', or with a department stored, it gives undefined without a request. The callback stays the
  // same function until one of its inputs changes.
  const { answer: home } = useLoad(
    useCallback(
      async () => (isHomeless ? dispatch(findDepartment('id', departmentID)) : undefined),
      [dispatch, isHomeless, departmentID],
    ),
  );
  // A department from the route arrives after the first render, so these values change once it is
  // there. Until then, and when none is found, the field starts with null.
  const initialValues = {
    ...stored,
    service_department: stored.service_department ?? home?.eid ?? null,
  };
  const readOnly = !isEditing;
  // A protected question locks only description and acknowledgment; assignee, status and routing
  // can still be edited.
  const isTextLocked = readOnly || faq.is_protected === true;
  const nothing = isEditing ? undefined : '-';

  const save = (values: FormValues) => {
    // Compared with `initialValues` and not with `stored`: a department filled in from the route
    // is no change made by the user, so its eid goes along separately as the last argument below.
    const changes = pickChanges(values as unknown as FaqInfo, initialValues);
    const isAcknowledgmentChanged = changes.acknowledgment !== undefined;
    // Names the first stored sentence, and only when its text was changed. It stays undefined
    // where the question had none, which tells an emptied sentence from one that never existed.
    const acknowledgmentEid = isAcknowledgmentChanged ? faq.acknowledgments?.[0]?.eid : undefined;
    return dispatch(
      faqChangeThunks.saveFaqDetails(faq.eid, { ...changes, acknowledgmentEid }, home?.eid),
    );
  };
  return (
    <StoreSaveForm
      form={FORM}
      subject={faq.eid}
      initialValues={initialValues}
      enableReinitialize="merge"
      isEditing={isEditing}
      onSubmit={save}
      onSaved={() => {
        // What was typed may have had blanks around it.
        dispatch(formActions.reset(FORM));
        setEditing(false);
      }}
      onCancel={() => setEditing(false)}
    >
      <Section
        title={formatMessage({ id: 'console.faqs.info' })}
        titlePost={
          readOnly && (
            <Button basic icon="edit" onClick={() => setEditing(true)}>
              {formatMessage({ id: 'label.edit' })}
            </Button>
          )
        }
      >
        <Fields layout="equal">
          <FormField
            name="assignee"
            component={SearchDropdownField}
            label={formatMessage({ id: 'console.faqs.assigned_to' })}
            placeholder={formatMessage({ id: 'console.faqs.unassigned' })}
            {...people}
            isClearable={isEditing}
            readOnly={readOnly}
          />
          <FormField
            name="work_status"
            component={DropdownField}
            label={formatMessage({ id: 'console.faqs.work_status' })}
            placeholder={formatMessage({ id: 'label.none' })}
            options={statuses}
            readOnly={readOnly}
          />
        </Fields>
        <FormField
          name="description"
          component={TextAreaField}
          rows={3}
          growing
          label={formatMessage({ id: 'label.description' })}
          placeholder={nothing}
          readOnly={isTextLocked}
        />
        <PlaceField
          kind="service_department"
          readOnly={readOnly}
          onChange={(next, previous) => {
            // Choosing the same department again must not clear its category and team.
            if (next === previous) return;
            // They belong to the department that was chosen before.
            dispatch(formThunks.changeField(FORM, 'category', null));
            dispatch(formThunks.changeField(FORM, 'service_team', null));
          }}
        />
        <Fields layout="equal">
          <PlaceField kind="category" readOnly={readOnly} />
          <PlaceField kind="service_team" readOnly={readOnly} />
        </Fields>
        <FormField
          name="acknowledgment"
          component={TextAreaField}
          rows={3}
          growing
          label={formatMessage({ id: 'console.faqs.acknowledgement' })}
          placeholder={nothing}
          readOnly={isTextLocked}
        />
      </Section>
      <FaqInfoHelp />
    </StoreSaveForm>
  );
}

const LABELS = {
  category: 'label.category',
  service_department: 'label.admin_title_service_department',
  service_team: 'console.common.service_team',
} as const;

interface PlaceFieldProps {
  readonly kind: PlaceKind;
  readonly readOnly: boolean;
  /**
   * Passed only for the department, since other fields depend on it.
   */
  readonly onChange?: (next: unknown, previous: unknown) => void;
}

/**
 * The department is read from the form and not from the record, so a choice that isn't saved yet
 * already decides what category and team offer.
 */
function PlaceField({ kind, readOnly, onChange }: PlaceFieldProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const department = useAppSelector((state) => getFormValue(state, FORM, 'service_department'));
  // Null, for no department, becomes undefined, and `searchPlaces` then offers no categories or
  // teams. As the key of those two fields it also makes React mount them anew for another
  // department, without the state they held.
  const eid = typeof department === 'string' ? department : undefined;
  return (
    <FormField
      // Another department has other choices.
      key={kind === 'service_department' ? kind : eid}
      name={kind}
      component={SearchDropdownField}
      label={formatMessage({ id: LABELS[kind] })}
      placeholder={readOnly ? '-' : undefined}
      wait={300}
      hasFirstOptions
      onSearch={(words: string) => dispatch(searchPlaces(kind, words, eid))}
      onLookUp={(eids: readonly unknown[]) => dispatch(lookUpPlaces(kind, eids))}
      isClearable={!readOnly && kind !== 'service_department'}
      readOnly={readOnly}
      onChange={onChange}
    />
  );
}
