import { createRoot } from 'react-dom/client';
import '#/ui/kit/kit.css';
import { KitPage } from './KitPage';

const host = document.getElementById('kit');
if (host) createRoot(host).render(<KitPage />);
