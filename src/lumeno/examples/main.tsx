import { createRoot } from 'react-dom/client';
import { openConsoleTexts } from '#/i18n/languages';
import '#/ui/kit/kit.css';
import { ExamplePage } from './ExamplePage';

await openConsoleTexts();
const host = document.getElementById('lumeno');
if (host) createRoot(host).render(<ExamplePage />);
