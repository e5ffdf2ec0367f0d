/*
 * Shows how the kit reports on things: messages, labels, progress, loaders and a veil over content
 * that is busy. One piece of state, whether the veil is on, links the Toggle to the Dimmer; the
 * rest is fixed by props. Three plain blocks stand in one Columns, for messages, for labels with
 * progress, and for waiting.
 */
import { useState } from 'react';
import { Dimmer } from '#/ui/kit/Dimmer';
import { Label } from '#/ui/kit/Label';
import { Loader } from '#/ui/kit/Loader';
import { Message } from '#/ui/kit/Message';
import { Progress } from '#/ui/kit/Progress';
import { Segment } from '#/ui/kit/Segment';
import { Toggle } from '#/ui/kit/Toggle';
import { Columns, Example } from './Example';

/**
 * `onDismiss` and `onRemove` get empty functions: the message and the label are offered as
 * closable, but nothing here records it, so this component goes on drawing them.
 */
export function FeedbackExamples() {
  // Starts veiled, so that the Dimmer's special look is seen at once.
  const [isDimmed, setDimmed] = useState(true);
  // The first Progress stands at 3 of 8, which is 37.5 percent. Its text "3/8" is written by hand
  // and must be changed along with `value` and `total`. The Toggle stays outside the Dimmer, so
  // that the veil can't cover the switch that lifts it.
  return (
    <Columns>
      <div>
        <Message header="Maintenance tonight">The catalog rests from ten to eleven.</Message>
        <Message kind="success">Your order has been submitted.</Message>
        <Message kind="warning">This agent belongs to several teams.</Message>
        <Message kind="error" header="Not saved" onDismiss={() => {}}>
          The server didn't answer. Your changes are still here.
        </Message>
      </div>
      <div>
        <Example title="Labels" isRow>
          <Label>Draft</Label>
          <Label tone="primary">New hire</Label>
          <Label tone="positive" icon="check">
            Approved
          </Label>
          <Label tone="warning">At risk</Label>
          <Label tone="negative">Overdue</Label>
          <Label basic tone="primary">
            Beta
          </Label>
          <Label onRemove={() => {}}>Berlin</Label>
          <Label circular tone="primary">
            3
          </Label>
          <Label basic tone="negative" pointing="left">
            Required
          </Label>
        </Example>
        <Segment>
          <Label ribbon tone="primary">
            On order
          </Label>
          <Progress aria-label="Tasks done" value={3} total={8}>
            3/8
          </Progress>
          <Progress aria-label="Training" tone="negative" value={1} total={8} />
        </Segment>
      </div>
      <div>
        <Loader>Loading</Loader>
        <p>
          <Loader inline size="small">
            Searching
          </Loader>
        </p>
        <Toggle label="Dimmed" checked={isDimmed} onChange={() => setDimmed(!isDimmed)} />
        <Dimmer active={isDimmed} inverted veil={<Loader />}>
          <Segment>What is here can't be used while it is being saved, and says so.</Segment>
        </Dimmer>
      </div>
    </Columns>
  );
}
