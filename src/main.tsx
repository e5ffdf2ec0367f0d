import '#/app/start/markDesktopMode';
import '#/ui/kit/kit.css';
// Before the store: while that decrypts the session, the first page is on its way.
import { firstPage } from '#/app/layout/appPage';
import { delay } from 'es-toolkit/promise';
import { createRoot } from 'react-dom/client';
import { appStore } from '#/app/appStore';
import { Application } from '#/app/root/Application';
import { startApplication } from '#/app/start/startApplication';

/** React holds a page back for a third of a second after a loader. Mostly the page is here before one is needed. */
const PATIENCE = 250;

startApplication(appStore, () => {
  const host = document.getElementById('app');
  if (!host) return;
  const draw = () => createRoot(host).render(<Application store={appStore} />);
  void Promise.race([firstPage, delay(PATIENCE)]).then(draw);
});
