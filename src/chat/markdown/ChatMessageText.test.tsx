import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { supportChannelActions } from '#/agent/supportChannelActions';
import { createAppStore } from '#/app/createAppStore';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import { ChatMessageText, type ChatMessageTextProps } from './ChatMessageText';
import { parseMarkdown } from './parseMarkdown';
import { readChatLink, type ChatLink } from './readChatLink';
import { MarkdownParserContext } from './useChatNodes';

function draw(props: ChatMessageTextProps) {
  const store = createAppStore({ APIcall: new TestServer() });
  store.dispatch(supportChannelActions.openSupportChannel());
  const { history, container } = renderWithStore(
    <MarkdownParserContext value={parseMarkdown}>
      <ChatMessageText {...props} />
    </MarkdownParserContext>,
    { store },
  );
  return { container, history, isWindowOpen: () => store.getState().appUI.isTellwynOpened };
}

const page = (path: string, isWholeAddress = false): ChatLink => ({
  kind: 'page',
  path,
  isWholeAddress,
});

test.each<[href: string, link: ChatLink]>([
  ['/app/contacts/12', page('/app/contacts/12')],
  ['https://acme.cloud.example/app/contacts/12', page('/app/contacts/12')],
  ['https://acme.cloud.example/app/cases/7?a=b', page('/app/cases/7?a=b', true)],
  [
    'https://a.example/app/contacts/12',
    { kind: 'outside', href: 'https://a.example/app/contacts/12' },
  ],
  [
    'https://a.example/?cloud.example/app/',
    { kind: 'outside', href: 'https://a.example/?cloud.example/app/' },
  ],
  ['www.a.example', { kind: 'outside', href: 'https://www.a.example' }],
  ['snow.KB/0a1b', { kind: 'article', article: { sys_id: '0a1b' } }],
  ['zendesk.KB/7', { kind: 'article', article: { zendeskId: '7' } }],
])('%s leads to its place', (href, link) => {
  expect(readChatLink(href, 'cloud.example')).toEqual(link);
});

test.each([
  [true, false],
  [false, true],
])(
  'following a link of the agent asks whether to close the window: %s',
  async (isAgreed, isOpen) => {
    const confirm = vi.spyOn(window, 'confirm').mockReturnValue(isAgreed);
    const { history, isWindowOpen } = draw({
      text: 'Ask [Ann](users.QvrUser 12)',
      isTellwyn: true,
    });
    await userEvent.click(screen.getByRole('link', { name: 'Ann' }));
    expect(confirm).toHaveBeenCalledTimes(1);
    expect(isWindowOpen()).toBe(isOpen);
    expect(history.location.pathname).toBe('/app/contacts/12');
    confirm.mockRestore();
  },
);

test("a person's links ask nothing, and show neither bold nor addresses outside a case", async () => {
  const text = '**Note** https://a.example/b [Ann](users.QvrUser 12)';
  const { container } = draw({ text, userId: 12 });
  expect(container.textContent).toBe('Note https://a.example/b Ann');
  expect(screen.queryByRole('link')).toBeNull();

  const { history } = draw({ text, userId: 12, isScoped: true });
  await userEvent.click(screen.getByRole('link', { name: 'Ann' }));
  expect(history.location.pathname).toBe('/app/contacts/12');
});

test('a marked link opens a window that can not reach ours', async () => {
  const opened = { opener: window };
  const open = vi.spyOn(window, 'open').mockReturnValue(opened as unknown as Window);
  draw({ text: '[Docs](https://a.example/b){:target="_blank"}', isTellwyn: true });
  await userEvent.click(screen.getByRole('link', { name: 'Docs' }));
  expect(open).toHaveBeenCalledWith(
    'https://a.example/b',
    '_blank',
    'toolbar=0,location=0,menubar=0',
  );
  expect(opened.opener).toBeNull();
  open.mockRestore();
});

test('in a preview, no link takes the press', () => {
  const text = '[guide](https://a.example/b) https://a.example/c [Reset](snow.KB 0a1b)';
  const { container } = draw({ text, isTellwyn: true, avoidFollowLinks: true, noAnchorTag: true });
  expect(container.textContent).toBe('guide https://a.example/c Reset');
  expect(screen.queryByRole('link')).toBeNull();
});

test('without the parser at hand, a text can be read until it is there', async () => {
  const { container } = renderWithStore(<ChatMessageText text="Say **ticket**" isTellwyn />);
  // Another test may have brought it along.
  expect(container.textContent).toBe('Say ticket');
  await waitFor(() => expect(screen.getByText('ticket').tagName).toBe('STRONG'));
});
