/*
 * Tries out the pickers for places, departments and people, alone and inside a list filter. The
 * sample store is supplied around all of them. The person pickers differ only in their scope and
 * label, and each keeps its own choice and shows it on its trigger, while the filter receives its
 * two pickers as components within a constant description.
 */
import { useState } from 'react';
import { Provider } from 'react-redux';
import { DepartmentSelect } from '#/people/hierarchy/DepartmentSelect';
import { LocationFilterPicker } from '#/people/hierarchy/LocationFilterPicker';
import { LocationSelect } from '#/people/hierarchy/LocationSelect';
import { UserFilterPicker } from '#/people/pickers/UserFilterPicker';
import { UserSelectModal } from '#/people/pickers/UserSelectModal';
import type { UserScope } from '#/people/pickers/userScopes';
import { ListFilter } from '#/ui/filter/ListFilter';
import { Button } from '#/ui/kit/Button';
import { Field } from '#/ui/kit/Field';
import { Segment } from '#/ui/kit/Segment';
import { Columns, Example } from './Example';
import { sampleStore } from './sampleStore';

/** Pickers that ask the server, once they are opened: sign in first. */
export function PickerExamples() {
  // The two hierarchy selects are told not to preselect a root, so they are asked to start with
  // their placeholder. The filter stands in a segment of fixed height, which gives it a bounded
  // space to lay itself out in.
  return (
    <Provider store={sampleStore}>
      <Columns>
        <Example title="A place">
          <Field label="Office">
            <LocationSelect noRootPreselect placeholder="Select a location" />
          </Field>
        </Example>
        <Example title="A department">
          <Field label="Department">
            <DepartmentSelect noRootPreselect placeholder="Select a department" />
          </Field>
        </Example>
        <Example title="A person" isRow>
          <PersonExample scope="colleagues">Colleague</PersonExample>
          <PersonExample scope="agents">Agent</PersonExample>
          <PersonExample scope="subscribers">Subscriber</PersonExample>
        </Example>
        <Example title="In a list filter">
          <Segment fitted style={{ height: '22rem' }}>
            <ListFilter filters={FILTERS} />
          </Segment>
        </Example>
      </Columns>
    </Provider>
  );
}

/**
 * Declared after the component that uses it, which works because it is read only on rendering,
 * when the module has finished loading. Each picker entry holds the component itself, not an
 * element, so the filter decides when to render it and with which props.
 */
const FILTERS = [
  {
    key: 'only',
    type: 'checkbox',
    options: [
      {
        value: 'people',
        text: 'label.specific_people',
        type: 'user',
        picker: UserFilterPicker,
        input: { placeholder: 'label.select_people' },
      },
      {
        value: 'places',
        text: 'label.specific_location',
        type: 'location',
        picker: LocationFilterPicker,
        input: { placeholder: 'label.select_locations' },
      },
    ],
  },
] as const;

/**
 * Kept outside the component so that every render and all three scopes pass the identical object.
 */
const TEAM = { name: 'Help Desk' };

function PersonExample({
  scope,
  children,
}: {
  readonly scope: UserScope;
  readonly children: string;
}) {
  // Undefined until something is chosen, and until then the button shows the label given as
  // children. A person and a building write to the same state, so the later choice replaces the
  // earlier one.
  const [name, setName] = useState<string>();
  return (
    <UserSelectModal
      trigger={<Button basic>{name ?? children}</Button>}
      scope={scope}
      serviceTeam={TEAM}
      header={`${children}:`}
      isSearchable
      onUserSelect={(choice) => setName(choice.name)}
      onBuildingSelect={(building) => setName(building.name)}
    />
  );
}
