/*
 * Shows buttons and icons in their looks, grouped by what a reader would compare: rank, approval,
 * icons alone, state, size, grouping and use as a link. It holds no state and passes no click
 * handlers, so busy, off and pressed are fixed by the props written here. Every group is an
 * Example laid out as a row, and one Columns holds them all.
 */
import { Button } from '#/ui/kit/Button';
import { Buttons } from '#/ui/kit/Buttons';
import { Icon } from '#/ui/kit/Icon';
import { Columns, Example } from './Example';

/**
 * The buttons that show an icon alone carry an `aria-label`, because they have no text to be named
 * by. Where `active` marks a button as pressed, `aria-pressed` goes with it, as in ButtonChoice,
 * so that the state is told and not just seen.
 */
export function ButtonExamples() {
  // The link's `#Buttons` is the id KitPage makes from its `Buttons` key. Rename that key and the
  // link loses its target.
  return (
    <Columns>
      <Example title="The main step, and the others" isRow>
        <Button primary>Save</Button>
        <Button basic>Cancel</Button>
        <Button>Preview</Button>
        <Button text>Read more</Button>
      </Example>
      <Example title="Yes and no" isRow>
        <Button positive icon="check">
          Approve
        </Button>
        <Button negative icon="trash">
          Delete
        </Button>
        <Button basic positive>
          Approve
        </Button>
        <Button basic negative>
          Reject
        </Button>
      </Example>
      <Example title="Icons alone" isRow>
        <Button primary circular icon="add" aria-label="Add" />
        <Button basic icon="edit" aria-label="Edit" />
        <Button icon="download" aria-label="Download" />
        <Button transparent icon="ellipsis vertical" aria-label="More" />
        <Button transparent size="small" icon="close" aria-label="Close" />
      </Example>
      <Example title="Busy, off, pressed" isRow>
        <Button primary loading>
          Save
        </Button>
        <Button primary disabled>
          Save
        </Button>
        <Button basic active aria-pressed>
          Pinned
        </Button>
      </Example>
      <Example title="Sizes" isRow>
        <Button primary size="small">
          Small
        </Button>
        <Button primary>Medium</Button>
        <Button primary size="large">
          Large
        </Button>
      </Example>
      <Example title="In one row" isRow>
        <Buttons aria-label="Period">
          <Button basic>Day</Button>
          <Button basic active aria-pressed>
            Week
          </Button>
          <Button basic>Month</Button>
        </Buttons>
      </Example>
      <Example title="Wide, and a link" isRow>
        <Button fluid basic primary render={<a href="#Buttons">Open in the catalog</a>} icon="cart">
          Open in the catalog
        </Button>
      </Example>
      <Example title="Icons in text" isRow>
        <Icon name="info circle" /> Text <Icon name="trophy" primary size="large" />
        <Icon name="warning" title="Late" size="large" />
      </Example>
    </Columns>
  );
}
