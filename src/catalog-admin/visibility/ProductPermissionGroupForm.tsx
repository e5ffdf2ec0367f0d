/*
 * Lets somebody put together who sees a product, and hands the choice to the parent as one rule
 * expression. The chosen places, departments and job roles begin with the group's parsed rule and
 * are then kept here, so a later `group` doesn't alter them; only a new `key` starts them afresh.
 * The variants are not kept here: they are read from the group and changed through `onToggle`.
 * Accepted changes are reported through `onChange`, upon which the parent is expected to set
 * `isChanged` and so open the save button.
 */
import { useState } from 'react';
import type { ProductFamily } from '#/catalog/records';
import { useAppSelector } from '#/core/store/hooks';
import { getAnnouncementJobRoles } from '#/feed/announcements/announcementSelectors';
import { useIntl } from '#/i18n/useIntl';
import { AddDepartmentsField } from '#/people/hierarchy/AddDepartmentsField';
import { AddLocationsField } from '#/people/hierarchy/AddLocationsField';
import type { PickedNode } from '#/people/hierarchy/AddNodesField';
import { selectLocationsById } from '#/people/hierarchy/hierarchySelectors';
import { Button } from '#/ui/kit/Button';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Form } from '#/ui/kit/Form';
import { Header } from '#/ui/kit/Header';
import { Segment } from '#/ui/kit/Segment';
import type { ShownPermissionGroup } from './productPermissionSelectors';
import { productRuleExpression } from './productRuleExpression';
import { VariantChoice } from './VariantChoice';
import styles from './visibility.module.css';

interface ProductPermissionGroupFormProps {
  readonly group: ShownPermissionGroup;
  readonly name: string;
  readonly family: ProductFamily | undefined;
  /** Some group is being changed. */
  readonly isBusy: boolean;
  /**
   * Kept by the parent. The save button stays off until this is true.
   */
  readonly isChanged: boolean;
  /**
   * Concerns this group alone, as does `isSaving`, whereas `isBusy` may come from another one. So
   * the button that was pressed shows its progress, and the others are switched off.
   */
  readonly isRemoving: boolean;
  readonly isSaving: boolean;
  readonly onChange: () => void;
  readonly onRemove: () => void;
  readonly onSave: (expression: string) => void;
  readonly onToggle: (productId: number) => void;
}

/** Says who sees a product, by place, department and job role. */
export function ProductPermissionGroupForm({
  group,
  name,
  family,
  isBusy,
  isChanged,
  isRemoving,
  isSaving,
  onChange,
  onRemove,
  onSave,
  onToggle,
}: ProductPermissionGroupFormProps) {
  const { formatMessage } = useIntl();
  // Gives the dropdown its options, without the one whose value is null. A chosen role that is
  // missing here is still shown, with its number as text: 7 appears as "7".
  const roles = useAppSelector(getAnnouncementJobRoles);
  const places = useAppSelector(selectLocationsById);
  const [locations, setLocations] = useState<readonly PickedNode[]>(group.parsedRule.locations);
  const [departments, setDepartments] = useState<readonly PickedNode[]>(
    group.parsedRule.departments,
  );
  const [jobRoles, setJobRoles] = useState(group.parsedRule.jobRoles);

  // Only when all three lists are empty. With one department and nothing else the sum is 1, and
  // the empty field for places then says "all" instead of "nobody".
  const isForNobody = locations.length + departments.length + jobRoles.length === 0;
  const placeholder = isForNobody
    ? formatMessage({ id: 'console.visibility.nobody' })
    : formatMessage({ id: 'label.all' });
  // Node ids are made numbers to look them up. A place that the store doesn't hold counts as no
  // zone.
  const isZone = ({ id }: PickedNode) => places[Number(id)]?.location_type_name === 'zone';
  /** The zone at the top stands for everybody: it is there by itself, and can be taken out once there is another place. */
  const changeLocations = (next: readonly PickedNode[], isUnasked = false) => {
    // Compares by id, and finds nothing when a place was only taken out; such a change goes on to
    // the lines below.
    const added = next.find(({ id }) => !locations.some((known) => known.id === id));
    if (added && isZone(added)) {
      // Taken over without `onChange`, so a form that merely filled itself with the zone doesn't
      // count as changed. With places 12 and 14 chosen, a zone that arrives is ignored and both
      // stay.
      if (locations.length === 0) setLocations(next);
      return;
    }
    // Whatever else the field proposes by itself is dropped, since only a person's choice may
    // change the rule.
    if (isUnasked) return;
    setLocations(next);
    onChange();
  };
  const save = () => {
    // The underscore keeps `places`, the lookup from the store, from being shadowed. Both lists
    // are always there; the `?? []` below is for the type checker, which can't tell how many items
    // `map` gives. Places 12 and 14 with department 3 become `[12, 14]` and `[3]`.
    const [places_, teams] = [locations, departments].map((nodes) =>
      nodes.map(({ id }) => Number(id)),
    );
    onSave(productRuleExpression.toExpression(places_ ?? [], teams ?? [], jobRoles));
  };
  return (
    <Segment className={styles.group}>
      <Form aria-label={name} onSubmit={save}>
        <div className={styles.head}>
          <Header as="h4">{name}</Header>
          <Button
            transparent
            icon="close"
            aria-label={formatMessage({ id: 'ui.common.remove' }, { name })}
            loading={isRemoving}
            disabled={isBusy && !isRemoving}
            onClick={onRemove}
          />
        </div>
        {/* Chosen meanwhile, it would be lost with the answer. */}
        <div className={styles.fields} inert={isSaving} aria-busy={isSaving || undefined}>
          {isForNobody && <p>{formatMessage({ id: 'console.visibility.nobody_hint' })}</p>}
          {family && (
            <VariantChoice
              family={family}
              chosenIds={group.productIDs}
              onToggle={(id) => {
                // Goes to the parent at once, unlike the three lists, which reach it only on
                // saving. `onChange` has to follow, or the toggled variant couldn't be saved.
                onToggle(id);
                onChange();
              }}
            />
          )}
          <AddLocationsField
            nodes={locations.map((node) => ({
              ...node,
              isFixed: locations.length === 1 && isZone(node),
            }))}
            placeholder={placeholder}
            noRootPreselect={false}
            onChange={changeLocations}
          />
          <AddDepartmentsField
            nodes={departments}
            placeholder={placeholder}
            onChange={(next) => {
              setDepartments(next);
              onChange();
            }}
          />
          <Field label={formatMessage({ id: 'label.job_roles' })}>
            <Dropdown
              multiple
              search
              placeholder={formatMessage({ id: 'console.visibility.select_any' })}
              options={roles.flatMap(({ text, value }) => (value === null ? [] : { text, value }))}
              chosenOptions={jobRoles.map((value) => ({
                value,
                text: roles.find((role) => role.value === value)?.text ?? String(value),
              }))}
              value={jobRoles}
              onChange={(ids) => {
                // `ids` is the whole new selection, not just the role that was pressed, so it
                // replaces the old one.
                setJobRoles(ids);
                onChange();
              }}
            />
          </Field>
        </div>
        <Button
          type="submit"
          primary
          loading={isSaving}
          disabled={!isSaving && (isBusy || !isChanged)}
        >
          {formatMessage({ id: 'label.save' })}
        </Button>
      </Form>
    </Segment>
  );
}
