import { useState } from 'react';
import type { Dayjs } from '#/core/dates/dateLibrary';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { Button } from '#/ui/kit/Button';
import { Columns } from '../Columns';
import { DatePicker } from '../dates/DatePicker';
import { TimePicker } from '../dates/TimePicker';
import { HistoryBackButton } from '../HistoryBackButton';
import { PageTitle } from '../PageTitle';
import { Popover } from '../Popover';
import { Section } from '../Section';
import { ActionStack } from '../standAlone/ActionStack';
import styles from './ExamplePage.module.css';

const PAGE_ACTIONS = ['New team', 'Import', 'Export'].map((label) => ({ label }));

export function LayoutExample() {
  return (
    <>
      <PageTitle
        title="Teams"
        sub="Service department"
        pre={<HistoryBackButton />}
        post={<ActionStack actions={PAGE_ACTIONS} />}
      />
      <Columns count={2}>
        <Section title="A region that fails">
          <Boundaries>
            <Fragile />
          </Boundaries>
        </Section>
        <Section
          title="Dates and times"
          titlePost={
            <Popover trigger={<Button basic>Details</Button>} aria-label="Details">
              Dates can be typed or picked.
            </Popover>
          }
        >
          <DateExample />
        </Section>
      </Columns>
    </>
  );
}

function Fragile() {
  const [hasFailed, setFailed] = useState(false);
  if (hasFailed) throw new Error('An example of a failure');
  return (
    <Button basic onClick={() => setFailed(true)}>
      Fail
    </Button>
  );
}

function DateExample() {
  const [date, setDate] = useState<Dayjs | null>(null);
  const [said, setSaid] = useState('');
  return (
    <div className={styles.controls}>
      <DatePicker value={date} onChange={setDate} />
      <TimePicker format="h:mm a" onChange={(_, text) => setSaid(text)} />
      <TimePicker useNativeInput aria-label="Native time" onChange={(_, text) => setSaid(text)} />
      <output>{said}</output>
    </div>
  );
}
