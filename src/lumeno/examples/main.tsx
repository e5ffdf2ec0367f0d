import { createRoot } from 'react-dom/client';
import '#/ui/kit/kit.css';
import { ExamplePage } from './ExamplePage';

const host = document.getElementById('lumeno');
if (host) createRoot(host).render(<ExamplePage />);
