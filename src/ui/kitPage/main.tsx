/*
 * Draws `KitPage` into the element with the id `kit`, under a store that holds just form and intl
 * state; without that element nothing is drawn.
 */
import { configureStore } from '@reduxjs/toolkit';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { formReducer } from '#/core/forms/formState';
import { intlReducer } from '#/i18n/intlState';
import '#/ui/kit/kit.css';
import { KitPage } from './KitPage';

const store = configureStore({ reducer: { form: formReducer, intl: intlReducer } });

const host = document.getElementById('kit');
if (host) {
  createRoot(host).render(
    <Provider store={store}>
      <KitPage />
    </Provider>,
  );
}
