import { useState } from 'react';
import { Button } from '#/ui/kit/Button';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Dialog } from '#/ui/kit/Dialog';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';
import { Loader } from '#/ui/kit/Loader';
import { Menu } from '#/ui/kit/Menu';
import { Message } from '#/ui/kit/Message';
import { Popup } from '#/ui/kit/Popup';
import { Radio } from '#/ui/kit/Radio';
import { TextArea } from '#/ui/kit/TextArea';
import { Toggle } from '#/ui/kit/Toggle';

const MANY = Array.from({ length: 5000 }, (_, index) => ({
  value: index,
  text: `Person ${index}`,
}));
const TEAMS = ['HR', 'IT', 'Finance', 'Legal', 'Facilities'].map((text) => ({ value: text, text }));

export function KitPage() {
  const [isOpen, setOpen] = useState(false);
  const [team, setTeam] = useState<string>();
  const [person, setPerson] = useState<number>();
  const [people, setPeople] = useState<number[]>([3, 5]);
  return (
    <main style={{ padding: 24, display: 'grid', gap: 24 }}>
      <section>
        <Button primary>Save</Button> <Button>Plain</Button> <Button basic>Basic</Button>{' '}
        <Button basic primary>
          Basic primary
        </Button>{' '}
        <Button negative icon="trash">
          Delete
        </Button>{' '}
        <Button positive>Approve</Button> <Button basic icon="edit" aria-label="Edit" />{' '}
        <Button transparent icon="close" aria-label="Close" /> <Button text>Like a link</Button>{' '}
        <Button primary loading>
          Loading
        </Button>{' '}
        <Button disabled>Disabled</Button> <Button icon="thumbs up">Late icon</Button>
      </section>
      <section style={{ maxWidth: 420, background: '#fff', padding: 24, borderRadius: 14 }}>
        <Field label="Name" required hint="As colleagues call you">
          <Input placeholder="First and last" />
        </Field>
        <Field label="Mail" error="Please add a valid email">
          <Input icon="search" defaultValue="nobody" />
        </Field>
        <Field label="About">
          <TextArea growing />
        </Field>
        <Field label="Team">
          <Dropdown options={TEAMS} value={team} onChange={setTeam} placeholder="Select one" />
        </Field>
        <Field label="Person">
          <Dropdown search options={MANY} value={person} onChange={setPerson} placeholder="Pick" />
        </Field>
        <Field label="People">
          <Dropdown multiple search options={MANY} value={people} onChange={setPeople} />
        </Field>
        <Field label="Options">
          <Checkbox label="Remote" defaultChecked /> <Checkbox label="New" />{' '}
          <Checkbox label="Mixed" indeterminate />
          <Radio name="a" label="One" defaultChecked /> <Radio name="a" label="Two" />{' '}
          <Toggle label="On" defaultChecked /> <Toggle label="Off" />
        </Field>
      </section>
      <section>
        <Message header="Saved">All is well.</Message>
        <Message kind="success">Saved</Message>
        <Message kind="warning">Careful</Message>
        <Message kind="error" header="Not saved" onDismiss={() => {}}>
          Try again in a minute.
        </Message>
        <Loader>Loading</Loader>
      </section>
      <section>
        <Menu
          trigger={<Button basic icon="ellipsis vertical" aria-label="Actions" />}
          items={[
            { text: 'Edit', icon: 'edit', onSelect: () => setOpen(true) },
            'divider',
            { text: 'Delete', icon: 'trash', negative: true },
          ]}
        />
        <Popup trigger={<Button basic>Popup</Button>}>
          A <b>panel</b> with <Button size="small">x</Button>
        </Popup>
        <Popup on="hover" trigger={<Button basic>Tip</Button>}>
          Only you can see this.
        </Popup>
        <Button onClick={() => setOpen(true)}>Dialog</Button>
        <Dialog
          open={isOpen}
          onClose={() => setOpen(false)}
          header="Rename"
          actions={
            <>
              <Button basic onClick={() => setOpen(false)}>
                Cancel
              </Button>
              <Button primary>Save</Button>
            </>
          }
        >
          <Field label="Name">
            <Input />
          </Field>
          <Field label="Team">
            <Dropdown options={TEAMS} value={team} onChange={setTeam} placeholder="Select one" />
          </Field>
        </Dialog>
      </section>
    </main>
  );
}
