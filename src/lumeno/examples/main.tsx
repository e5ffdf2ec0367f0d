import { createRoot } from 'react-dom/client';
import { openConsoleTexts } from '#/i18n/languages';
import '#/ui/kit/kit.css';
import { ChatExample } from './ChatExample';
import { ExamplePage } from './ExamplePage';
import { RecordsExample } from './RecordsExample';

await openConsoleTexts();
const host = document.getElementById('lumeno');
if (host) createRoot(host).render(chooseExample(window.location.hash));

/** The parts stand on one page; the chat and the pages of records have an address each. */
function chooseExample(hash: string) {
  if (hash === '#/chat') return <ChatExample />;
  return hash.startsWith('#/records') ? <RecordsExample /> : <ExamplePage />;
}
