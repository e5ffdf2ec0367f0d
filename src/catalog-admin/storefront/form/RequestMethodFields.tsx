import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import type { Intent } from '#/agent/records';
import { formThunks } from '#/core/forms/formCommands';
import { getFormValue } from '#/core/forms/formSelectors';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { intentThunks } from '#/faq-admin/intentCommands';
import { useIntl } from '#/i18n/useIntl';
import { CheckboxField } from '#/ui/fields/CheckboxField';
import { DropdownField } from '#/ui/fields/DropdownField';
import { FormField } from '#/ui/fields/FormField';
import { FormRadioField } from '#/ui/fields/FormRadioField';
import { SearchDropdownField } from '#/ui/fields/SearchDropdownField';
import { Fields } from '#/ui/kit/Fields';
import { CHAT_STARTS, PRODUCT_FORM, REQUEST_METHODS } from '../productValues';
import styles from '../storefront.module.css';

/** How people get a product: from the cart, or in a chat, which begins with an intent or at an address. */
export function RequestMethodFields({ isNew }: { readonly isNew: boolean }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const read = (name: string) => (state: Parameters<typeof getFormValue>[0]) =>
    getFormValue(state, PRODUCT_FORM, name);
  const method = useAppSelector(read('request_method'));
  const start = useAppSelector(read('tellwyn_chat'));
  const isOnlyRequests = useAppSelector(read('launch_tellwyn_url')) === true;
  const isChat = method === REQUEST_METHODS.OPEN_TELLWYN_CHAT;
  const isIntent = isChat && start === CHAT_STARTS.TARGET_INTENT;
  const isUrl = isChat && start === CHAT_STARTS.TELLWYN_URL;

  /** Only one of them opens. */
  const clear = (name: string, value: unknown) => (next: unknown, previous: unknown) => {
    if (next && next !== previous) dispatch(formThunks.changeField(PRODUCT_FORM, name, value));
  };
  return (
    <>
      <FormField
        name="request_method"
        component={DropdownField}
        required
        label={formatMessage({ id: 'console.product.request_method' })}
        options={[
          {
            value: REQUEST_METHODS.OPEN_TELLWYN_CHAT,
            text: formatMessage({ id: 'console.product.open_chat' }),
          },
          {
            value: REQUEST_METHODS.TRADITIONAL_STORE_ITEM,
            text: formatMessage({ id: 'console.product.store_item' }),
          },
        ]}
      />
      <Fields layout="equal" aria-label={formatMessage({ id: 'console.product.open_chat' })}>
        <div className={styles.start}>
          <FormField
            name="tellwyn_chat"
            component={FormRadioField}
            option={CHAT_STARTS.TARGET_INTENT}
            label={formatMessage({ id: 'console.product.select_intent' })}
            disabled={!isChat}
          />
          <FormField
            // Others are found then.
            key={String(isOnlyRequests)}
            name="target_intent"
            component={SearchDropdownField}
            required={isIntent}
            label={formatMessage({ id: 'console.product.intent' })}
            placeholder={formatMessage({ id: 'message.search_placeholder' })}
            noResultsMessage={formatMessage({ id: 'label.no_intents_found' })}
            wait={1000}
            onSearch={(words: string) => dispatch(searchIntents(words, isOnlyRequests))}
            onLookUp={(eids: readonly unknown[]) => dispatch(lookUpIntents(eids))}
            disabled={!isIntent}
            showErrorsWithoutSubmitting={!isNew}
            onChange={clear('tellwyn_url', '')}
          />
          <CheckboxField
            name="launch_tellwyn_url"
            label={formatMessage({ id: 'console.product.only_requests' })}
            disabled={!isIntent}
            onChange={() => {
              dispatch(formThunks.changeField(PRODUCT_FORM, 'target_intent', null));
            }}
          />
        </div>
        <div className={styles.start}>
          <FormField
            name="tellwyn_chat"
            component={FormRadioField}
            option={CHAT_STARTS.TELLWYN_URL}
            label={formatMessage({ id: 'console.product.use_url' })}
            disabled={!isChat}
          />
          <FormField
            name="tellwyn_url"
            required={isUrl}
            label={formatMessage({ id: 'console.product.url' })}
            disabled={!isUrl}
            showErrorsWithoutSubmitting={!isNew}
            onChange={clear('target_intent', null)}
          />
        </div>
      </Fields>
    </>
  );
}

function searchIntents(words: string, isOnlyRequests: boolean) {
  return findIntents(
    intentThunks.loadIntents({
      qvr_filters: new FilterQueryBuilder()
        .contains('name', words)
        .isFalse('is_archetype')
        .isTrue('active')
        .asQueryString(),
      limit: 5,
      orderBy: '-sys_date_updated',
      sr_only: isOnlyRequests,
    }),
  );
}

function lookUpIntents(eids: readonly unknown[]) {
  return findIntents(async (dispatch) => {
    const found = eids.map((eid) => dispatch(intentThunks.loadIntentByEid(String(eid))));
    return (await Promise.all(found)).filter((intent) => intent !== undefined);
  });
}

function findIntents(load: Command<Promise<readonly Intent[]>>) {
  return (async (dispatch) =>
    (await dispatch(load)).map(({ eid, name }) => ({ value: eid, text: name }))) satisfies Command<
    Promise<unknown>
  >;
}
