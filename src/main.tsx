import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import '#/ui/kit/kit.css';
import { appStore } from '#/app/appStore';
import { ServerVersion } from '#/app/ServerVersion';

const host = document.getElementById('app');
if (host) {
  createRoot(host).render(
    <Provider store={appStore}>
      <ServerVersion />
    </Provider>,
  );
}
