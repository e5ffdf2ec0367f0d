import '#/app/start/markDesktopMode';
import '#/ui/kit/kit.css';
// Before the store: while that decrypts the session, the first page is on its way.
import '#/app/layout/appPage';
import { createRoot } from 'react-dom/client';
import { appStore } from '#/app/appStore';
import { Application } from '#/app/root/Application';
import { startApplication } from '#/app/start/startApplication';

startApplication(appStore, () => {
  const host = document.getElementById('app');
  if (host) createRoot(host).render(<Application store={appStore} />);
});
