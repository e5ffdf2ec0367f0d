/*
 * Renders sample avatars, conversation rows, cards and products next to each other, so that the
 * states of these components can be compared. The outer component supplies the Redux store and the
 * router once, and the blocks inside share both. Nearly all the data is written straight into the
 * markup. The one piece of state is the done flag of the card block: it goes with its setter into
 * the shared task menu, and the entries that come back decide what the second card offers.
 */
import { useState } from 'react';
import { Provider } from 'react-redux';
import { AppRouter } from '#/core/routes/AppRouter';
import { InitialsAvatar } from '#/people/avatars/InitialsAvatar';
import { UserAvatar } from '#/people/avatars/UserAvatar';
import { EntryButtons } from '#/ui/actions/EntryButtons';
import { listOffered } from '#/ui/actions/menuEntry';
import { Button } from '#/ui/kit/Button';
import { Checkbox } from '#/ui/kit/Checkbox';
import { List } from '#/ui/kit/List';
import { Segment } from '#/ui/kit/Segment';
import { ListCard } from '#/ui/lists/ListCard';
import { ListItem } from '#/ui/lists/ListItem';
import { BackTitleMenu } from '#/ui/panels/BackTitleMenu';
import { CopyButton } from '#/ui/text/CopyButton';
import { ExternalLink } from '#/ui/text/ExternalLink';
import { HighlightedText } from '#/ui/text/HighlightedText';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { Columns, Example } from './Example';
import { PORTRAIT } from './portrait';
import { sampleStore } from './sampleStore';
import { TASK_MENU } from './taskMenu';

/**
 * Gives the avatars drawn inside it the same 3rem of inline space, which is the width in
 * horizontal writing. The initials at the end of the row stand outside such a box, because they
 * take their size as a prop.
 */
const AVATAR_BOX = { inlineSize: '3rem' };

export function ListExamples() {
  // With the provider outermost, the router and all the blocks resolve react-redux hooks against
  // sampleStore. A block moved out of this tree would lose both the store and the router context.
  return (
    <Provider store={sampleStore}>
      <AppRouter>
        <Avatars />
        <Columns>
          <Conversations />
          <Cards />
          <Products />
          <DetailPanel />
        </Columns>
      </AppRouter>
    </Provider>
  );
}

function Avatars() {
  // The ids carry the cases: 1 to 4 are passed on as plain user ids, while 0 is the one id for
  // which isLoading becomes true. The id is also the React key, so a number may stand in this list
  // only once.
  return (
    <Example
      title="A picture, initials, a picture that is gone, somebody who is loading, the agent"
      isRow
    >
      {[1, 2, 3, 4, 0].map((id) => (
        <div key={id} style={AVATAR_BOX}>
          <UserAvatar userId={id} isLoading={id === 0} />
        </div>
      ))}
      <div style={AVATAR_BOX}>
        <UserAvatar isTellwyn />
      </div>
      <InitialsAvatar initials="QV" size={32} />
    </Example>
  );
}

function Conversations() {
  // The first two rows lead somewhere through "to", the third answers a click instead, and the
  // loading row does neither. The first is marked unread without a number, whereas the second
  // carries a count of 3. The third also uses name, content and email in place of header and
  // description, so both sets of props stay in view.
  return (
    <Example title="Conversations">
      <Segment fitted>
        <List divided>
          <ListItem
            to="/kit.html"
            image={<UserAvatar userId={1} />}
            header="Ada Okafor"
            headerAction="5 minutes ago"
            description="Me: The new laptop is here. I will bring it over after lunch, if you are at your desk then."
            isUnread
          />
          <ListItem
            to="/kit.html"
            active
            image={<UserAvatar userId={2} />}
            unreadCount={3}
            header="Jonas Lindqvist"
            headerAction="yesterday"
            description="See you tomorrow!"
          />
          <ListItem
            image={<UserAvatar userId={3} />}
            name="Wanda Wójcik"
            content="Facilities"
            email="wanda@example.com"
            isSelected
            onClick={() => {}}
          />
          <ListItem
            isLoading
            image={<UserAvatar userId={0} isLoading />}
            header="Loading"
            description="Loading"
          />
        </List>
      </Segment>
    </Example>
  );
}

function Cards() {
  // Lives in this component and not in the menu, so that a change renders the block again and the
  // list of entries is worked out anew from the new value.
  const [isDone, setDone] = useState(false);
  // Value and setter travel as one object, so that a menu entry can both read the flag and change
  // it. The object is new on each render and therefore never holds an outdated flag.
  const task = { isDone, setDone };
  // Worked out once and used twice below: the length goes to the card as menuSize and the entries
  // themselves to the buttons. Both must come from the same list, and the buttons must get the
  // same task as their subject, or the card would announce a different menu from the one it draws.
  const entries = listOffered(TASK_MENU, task);
  return (
    <Example title="Cards with a menu">
      <Segment fitted>
        <List>
          <ListCard
            isAnnouncement
            header="The lift in building B is being repaired"
            content="Please use the stairs or the lift in building A."
            eta="03/15 @ 2PM"
            meta="Facilities"
            action={<Button basic>Read</Button>}
          />
          <ListCard
            active
            header="CS-7: The printer on the third floor prints only half of each page"
            icon="briefcase"
            image={<UserAvatar userId={1} />}
            unreadCount={2}
            content={<CardWords />}
            meta="Due tomorrow"
            action={<Button primary>View</Button>}
            menuSize={entries.length}
            menu={<EntryButtons entries={entries} subject={task} />}
          />
          <ListCard
            isComplete
            header="CS-5: New badge"
            image={<UserAvatar userId={2} />}
            content={<CardWords />}
          />
          <ListCard
            isLoading
            header="Loading"
            image={<UserAvatar userId={0} isLoading />}
            content={<CardWords />}
          />
        </List>
      </Segment>
    </Example>
  );
}

function CardWords() {
  return (
    <ul>
      <li>Requested by: Ada Okafor</li>
      <li>Assigned to: Me</li>
    </ul>
  );
}

function Products() {
  // One component serves both the shop cards and the cart row, switched by isCard and isCartItem.
  // Prices are finished texts and the quantity is a number; nothing here multiplies them, so the
  // cart row passes on "$89" and 2 separately.
  return (
    <Example title="Products">
      <List>
        <ListItem
          isCard
          to="/kit.html"
          image={PORTRAIT}
          header="Laptop 14"
          description="Light, quiet, and ready for a day without a plug."
          price="$1,299"
          action={
            <Button primary size="small">
              Add
            </Button>
          }
        />
        <ListItem
          isCard
          attachedHeader="For everybody in Berlin"
          ribbon="ARCHIVED"
          header="Welcome breakfast"
          description="Meet the team on the first day."
          meta="3 days after the start"
          selectable={<Checkbox aria-label="Welcome breakfast" />}
        />
        <ListItem
          isCartItem
          image={PORTRAIT}
          name="Headset"
          price="$89"
          quantity={2}
          action={<Button text>Delete</Button>}
        />
      </List>
    </Example>
  );
}

function DetailPanel() {
  // The highlighted term "PASS re" differs from "Reset my password" in case and in word order, so
  // a plain substring search would find nothing, even with case ignored. It therefore shows
  // whether the words are matched one by one.
  return (
    <Example title="The detail column">
      <Segment fitted>
        <BackTitleMenu title="CS-7: Printer" />
        <div style={{ padding: 'var(--space-4)' }}>
          <NoticeMessage negative header="Error" content="The conversation could not be loaded." />
          <p>
            <HighlightedText as="span" text="Reset my password" term="PASS re" />
          </p>
          <p>
            <ExternalLink href="https://example.com/">Terms of use</ExternalLink>
          </p>
          <CopyButton text="CS-7" />
          <NoticeMessage
            picture="search"
            header="No matching results"
            content="Try another word."
          />
        </div>
      </Segment>
    </Example>
  );
}
