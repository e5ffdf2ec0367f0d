import { useState } from 'react';
import { Provider } from 'react-redux';
import { DepartmentSelect } from '#/people/hierarchy/DepartmentSelect';
import { LocationSelect } from '#/people/hierarchy/LocationSelect';
import { UserSelectModal } from '#/people/pickers/UserSelectModal';
import type { UserScope } from '#/people/pickers/userScopes';
import { Button } from '#/ui/kit/Button';
import { Field } from '#/ui/kit/Field';
import { Columns, Example } from './Example';
import { sampleStore } from './sampleStore';

/** Pickers that ask the server, once they are opened: sign in first. */
export function PickerExamples() {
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
      </Columns>
    </Provider>
  );
}

const TEAM = { name: 'Help Desk' };

function PersonExample({
  scope,
  children,
}: {
  readonly scope: UserScope;
  readonly children: string;
}) {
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
