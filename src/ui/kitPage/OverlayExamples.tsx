/*
 * Shows menus, pop-ups and dialogs opened from their triggers. Pop-ups and the modals of the
 * screens are handed a trigger and open from it, whereas the three dialogs at the end are
 * controlled by one state value here. Menu entries and plain buttons write to that same value, so
 * a dialog can be reached by either way, and closing always means clearing it.
 */
import { useState } from 'react';
import { EntryMenu } from '#/ui/actions/EntryMenu';
import { listOffered } from '#/ui/actions/menuEntry';
import { Button } from '#/ui/kit/Button';
import { ConfirmDialog } from '#/ui/kit/ConfirmDialog';
import { Dialog } from '#/ui/kit/Dialog';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Image } from '#/ui/kit/Image';
import { Input } from '#/ui/kit/Input';
import { Menu } from '#/ui/kit/Menu';
import { Popup } from '#/ui/kit/Popup';
import { Lightbox } from '#/ui/modals/Lightbox';
import { QvrModal } from '#/ui/modals/QvrModal';
import { Columns, Example } from './Example';
import { PORTRAIT } from './portrait';
import { TASK_MENU } from './taskMenu';

/**
 * The text doubles as the value, so the selected team is kept as a readable word and the texts
 * have to differ from each other.
 */
const TEAMS = ['HR', 'IT', 'Facilities'].map((text) => ({ value: text, text }));

export function OverlayExamples() {
  // One value instead of three flags means that at most one of these dialogs can be open;
  // undefined means none. Setting "delete" while "rename" is open swaps the two in a single
  // update.
  const [opened, setOpened] = useState<'rename' | 'long' | 'delete'>();
  // Shared by the drop-down in the pop-up and the one in the rename dialog, so a team chosen in
  // one is already selected in the other.
  const [team, setTeam] = useState('HR');
  // Drives the check mark of the Pin entry. That entry writes the opposite of the value seen in
  // its render, so each choice flips the mark.
  const [isPinned, setPinned] = useState(true);
  const [isDone, setDone] = useState(false);
  // Passed both to listOffered and to the menu as its subject, so that the entries are chosen for
  // the same task they act on. Being rebuilt on each render, it carries the current flag.
  const task = { isDone, setDone };
  // Serves as the end of every dialog, whether it is cancelled or confirmed. Save and Delete
  // change no data in this example; the name field is uncontrolled, so what is typed there is not
  // kept in this component.
  const close = () => setOpened(undefined);
  return (
    <Columns>
      <Example title="Menu" isRow>
        <Menu
          trigger={<Button basic icon="ellipsis vertical" aria-label="Actions" />}
          items={[
            { text: 'Rename', icon: 'edit', onSelect: () => setOpened('rename') },
            { text: 'Pin', icon: 'pin', checked: isPinned, onSelect: () => setPinned(!isPinned) },
            { text: 'Assign to me', icon: 'user', disabled: true },
            'divider',
            { text: 'Delete', icon: 'trash', negative: true, onSelect: () => setOpened('delete') },
          ]}
        />
        <EntryMenu entries={listOffered(TASK_MENU, task)} subject={task} aria-label="Task" />
      </Example>
      <Example title="Pop-ups" isRow>
        <Popup trigger={<Button basic>Per page</Button>}>
          <Field label="Team">
            <Dropdown options={TEAMS} value={team} onChange={setTeam} />
          </Field>
        </Popup>
        <Popup
          on="hover"
          trigger={<Button transparent icon="help circle" aria-label="Visibility" />}
        >
          Only you and your manager can see this.
        </Popup>
      </Example>
      <Example title="Dialogs" isRow>
        <Button basic onClick={() => setOpened('rename')}>
          Rename
        </Button>
        <Button basic onClick={() => setOpened('long')}>
          Long text
        </Button>
        <Button basic negative onClick={() => setOpened('delete')}>
          Delete
        </Button>
      </Example>
      <Example title="Of the screens" isRow>
        <QvrModal
          trigger={<Button basic>Modal</Button>}
          header="Pick a colleague"
          preScrollContent={<Input fluid icon="search" aria-label="Search" />}
          content={TEAMS.map(({ text }) => (
            <p key={text}>{text}</p>
          ))}
          actions={<Button primary>Select</Button>}
        />
        <Lightbox trigger={<Button basic>Picture</Button>} aria-label="Floor plan">
          <Image src={PORTRAIT} alt="A person" width={640} height={640} />
        </Lightbox>
      </Example>
      <Dialog
        open={opened === 'rename'}
        onClose={close}
        header="Rename this team"
        actions={
          <>
            <Button basic onClick={close}>
              Cancel
            </Button>
            <Button primary onClick={close}>
              Save
            </Button>
          </>
        }
      >
        <Field label="Name">
          <Input defaultValue="Workplace services" />
        </Field>
        <Field label="Part of">
          <Dropdown options={TEAMS} value={team} onChange={setTeam} />
        </Field>
      </Dialog>
      <Dialog
        open={opened === 'long'}
        onClose={close}
        size="medium"
        header="House rules"
        actions={
          <Button primary onClick={close}>
            Accept
          </Button>
        }
      >
        {Array.from({ length: 30 }, (_, index) => (
          <p key={index}>Rule {index + 1}: leave the kitchen as you would like to find it.</p>
        ))}
      </Dialog>
      <ConfirmDialog
        open={opened === 'delete'}
        negative
        header="Delete this group?"
        content="Its 12 members lose access to the documents. This can't be undone."
        confirmButton="Delete"
        onConfirm={close}
        onCancel={close}
      />
    </Columns>
  );
}
