import { createRoot } from 'react-dom/client';
import { openConsoleTexts } from '#/i18n/languages';
import '#/ui/kit/kit.css';
import { ConsoleExample } from './console/ConsoleExample';
import { ExamplePage } from './ExamplePage';

await openConsoleTexts();
const host = document.getElementById('lumeno');
// The parts stand on one page; whole console pages have an address each, as "#/locations".
const isConsole = window.location.hash.startsWith('#/');
if (host) createRoot(host).render(isConsole ? <ConsoleExample /> : <ExamplePage />);
