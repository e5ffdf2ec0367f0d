/*
 * Shows the form controls with their labels, hints, errors and layouts, without any form state
 * behind them. Starting contents are given as `defaultValue` and `defaultChecked`, so nothing here
 * follows what is typed or ticked; FormExamples does that with bound fields. The first Segment is
 * a small form, the second shows variants of one input, the third shows groups of ticks, radios
 * and toggles.
 */
import { Button } from '#/ui/kit/Button';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Field } from '#/ui/kit/Field';
import { Fields } from '#/ui/kit/Fields';
import { Form } from '#/ui/kit/Form';
import { Input } from '#/ui/kit/Input';
import { Radio } from '#/ui/kit/Radio';
import { Segment } from '#/ui/kit/Segment';
import { TextArea } from '#/ui/kit/TextArea';
import { Toggle } from '#/ui/kit/Toggle';
import { Columns } from './Example';

/**
 * The error on the last name is a fixed prop, so it is passed on whatever is typed. The search
 * field's label is hidden but still given, so that the field has a name beyond its placeholder,
 * which is gone once someone types.
 */
export function FieldExamples() {
  // The three radios share the name `audience`, by which a browser takes them for one group where
  // picking one clears the others. Another group on this page needs a name of its own, or the two
  // would clear each other. The checkboxes have no such tie, and `indeterminate` shows the state
  // between ticked and not.
  return (
    <Columns>
      <Segment>
        <Form>
          <Fields layout="equal">
            <Field label="First name" required>
              <Input autoComplete="off" />
            </Field>
            <Field label="Last name" required error="This field is required">
              <Input autoComplete="off" />
            </Field>
          </Fields>
          <Field label="Work email" hint="Colleagues find you by it.">
            <Input type="email" defaultValue="ada@example.com" />
          </Field>
          <Field label="About me">
            <TextArea growing defaultValue="I look after the machines on the third floor." />
          </Field>
          <Button type="submit" primary>
            Save
          </Button>
        </Form>
      </Segment>
      <Segment>
        <Field label="Search" isLabelHidden>
          <Input type="search" icon="search" iconAtStart placeholder="Search users by name..." />
        </Field>
        <Field label="Serial number">
          <Input loading defaultValue="C02X" />
        </Field>
        <Field label="Invite">
          <Input placeholder="name@example.com" action={<Button primary>Send</Button>} />
        </Field>
        <Field label="Employee number">
          <Input disabled defaultValue="4711" />
        </Field>
        <Field label="Title" inline>
          <Input transparent defaultValue="Edited in place" />
        </Field>
      </Segment>
      <Segment>
        <Fields label="Notify me" layout="inline">
          <Checkbox label="By mail" defaultChecked />
          <Checkbox label="In the app" />
          <Checkbox label="Some teams" indeterminate />
        </Fields>
        <Fields label="Send to" required>
          <Radio name="audience" label="All employees" defaultChecked />
          <Radio name="audience" label="Employees in a single location, remote workers included" />
          <Radio name="audience" label="Nobody" disabled />
        </Fields>
        <Fields label="Preferences">
          <Toggle label="Show my birthday" defaultChecked />
          <Toggle label="Read messages aloud" />
        </Fields>
      </Segment>
    </Columns>
  );
}
