import { createRoot } from 'react-dom/client';
import { openConsoleTexts } from '#/i18n/languages';
import '#/ui/kit/kit.css';
import { ChatExample } from './ChatExample';
import { ConsoleExample } from './console/ConsoleExample';
import { ExamplePage } from './ExamplePage';
import { RecordsExample } from './records/RecordsExample';

await openConsoleTexts();
const host = document.getElementById('lumeno');
if (host) createRoot(host).render(chooseExample(window.location.hash));

/** The parts stand on one page; the chat and whole console pages have an address each, as "#/locations". */
function chooseExample(hash: string) {
  if (hash === '#/chat') return <ChatExample />;
  if (hash.startsWith('#/records')) return <RecordsExample />;
  return hash.startsWith('#/') ? <ConsoleExample /> : <ExamplePage />;
}
