import { useCallback, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Section } from '#/lumeno/Section';
import { Button } from '#/ui/kit/Button';
import { OktaAccountForm } from './OktaAccountForm';
import styles from './OktaAccountPage.module.css';
import { oktaThunks } from './oktaCommands';
import { OktaSetupCustomer } from './OktaSetupCustomer';

/** The company's account at Okta: one that it has, or a new one. */
export function OktaAccountPage() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const account = useAppSelector(({ integration }) => integration.oktaAccount);
  const [step, setStep] = useState<'choice' | 'new' | 'existing'>('choice');
  const { state, answer, reload } = useLoad(
    useCallback(() => dispatch(oktaThunks.getOktaAccount()), [dispatch]),
  );
  return (
    <LoadFrame state={state} onRetry={reload} isEmpty={!answer}>
      {account.url || step === 'existing' ? (
        <OktaAccountForm account={account} onCancel={() => setStep('choice')} />
      ) : (
        <Section title={formatMessage({ id: 'console.methods.okta_account' })}>
          <div className={styles.choice}>
            <Button basic onClick={() => setStep('existing')}>
              {formatMessage({ id: 'console.methods.existing' })}
            </Button>
            <Button basic onClick={() => setStep('new')}>
              {formatMessage({ id: 'console.methods.new_okta' })}
            </Button>
          </div>
        </Section>
      )}
      {step === 'new' && (
        <OktaSetupCustomer
          onClose={() => {
            setStep('choice');
            // Also for who gives up after a lost answer: the account may be there.
            reload();
          }}
        />
      )}
    </LoadFrame>
  );
}
