/*
 * Shows the pieces that arrange content: headed lists, tabs, accordions, breadcrumbs and menus. It
 * keeps no state of its own; which entry or page is active is written into the props, while the
 * tabs and accordions get no handler from here. Three Segments stand in one Columns: a list of
 * people, then switchable content, then ways to move about.
 */
import { Accordion } from '#/ui/kit/Accordion';
import { Breadcrumb } from '#/ui/kit/Breadcrumb';
import { Button } from '#/ui/kit/Button';
import { Divider } from '#/ui/kit/Divider';
import { Header } from '#/ui/kit/Header';
import { Icon } from '#/ui/kit/Icon';
import { Image } from '#/ui/kit/Image';
import { List } from '#/ui/kit/List';
import { ListEntry } from '#/ui/kit/ListEntry';
import { MenuBar, MenuBarItem } from '#/ui/kit/MenuBar';
import { Segment } from '#/ui/kit/Segment';
import { Tabs } from '#/ui/kit/Tabs';
import { Columns } from './Example';
import { PORTRAIT } from './portrait';

/**
 * The avatars have an empty `alt` because the entry's header already gives the name, which would
 * otherwise be read twice. The second avatar's source, `data:,`, is an empty resource: it can't be
 * drawn as a picture and needs no network, so it is the case the `fallback` icon is there for.
 */
export function ContentExamples() {
  // The links lead to `#Content`, the id KitPage gives this section, so following them stays on
  // the page. The last breadcrumb has no `render`, as it names the place one is at. In the page
  // menu the arrows are icons alone and need an `aria-label`, while the numbers name themselves.
  return (
    <Columns>
      <Segment>
        <Header as="h3" sub="Three people look after you" dividing>
          Service team
        </Header>
        <List divided selection>
          <ListEntry
            image={<Image avatar src={PORTRAIT} alt="" />}
            header="Ada Okafor"
            description="Lead, Berlin"
            onClick={() => {}}
            action={<Button transparent icon="chat" aria-label="Message Ada Okafor" />}
          />
          <ListEntry
            active
            image={<Image avatar src="data:," alt="" fallback={<Icon name="user circle" />} />}
            header="Jonas Lindqvist"
            description="Hardware"
            render={<a href="#Content">Jonas</a>}
          />
          <ListEntry header="Nobody yet" disabled />
        </List>
      </Segment>
      <Segment>
        <Tabs
          aria-label="Case"
          items={[
            { key: 'conversation', title: 'Conversation', content: 'What was said.' },
            { key: 'info', title: 'Info', content: 'What is known.' },
            { key: 'notes', title: 'Notes', content: 'What agents noted.' },
          ]}
        />
        <Divider>Or</Divider>
        <Accordion title="Active" defaultOpen>
          Two announcements are out.
        </Accordion>
        <Accordion title="Resolved">None.</Accordion>
      </Segment>
      <Segment>
        <Breadcrumb
          aria-label="Category"
          items={[
            { text: 'Catalog', render: <a href="#Content">Catalog</a> },
            { text: 'Computers', render: <a href="#Content">Computers</a> },
            { text: 'Laptops' },
          ]}
        />
        <Divider />
        <MenuBar vertical aria-label="Settings">
          <MenuBarItem active>Profile</MenuBarItem>
          <MenuBarItem>Preferences</MenuBarItem>
        </MenuBar>
        <Divider />
        <MenuBar pagination aria-label="Pages">
          <MenuBarItem disabled aria-label="Previous page">
            <Icon name="chevron left" />
          </MenuBarItem>
          <MenuBarItem active>1</MenuBarItem>
          <MenuBarItem>2</MenuBarItem>
          <MenuBarItem aria-label="Next page">
            <Icon name="chevron right" />
          </MenuBarItem>
        </MenuBar>
      </Segment>
    </Columns>
  );
}
