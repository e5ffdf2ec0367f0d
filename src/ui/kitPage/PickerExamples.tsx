import { Provider } from 'react-redux';
import { DepartmentSelect } from '#/people/hierarchy/DepartmentSelect';
import { LocationSelect } from '#/people/hierarchy/LocationSelect';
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
      </Columns>
    </Provider>
  );
}
