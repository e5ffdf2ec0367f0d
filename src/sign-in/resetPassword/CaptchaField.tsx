import { useEffect, useRef, useState } from 'react';
import { deploymentSettings } from '#/core/deploymentSettings';
import { useStoreField } from '#/core/forms/useStoreField';
import { useIntl } from '#/i18n/useIntl';
import { Loader } from '#/ui/kit/Loader';
import { Message } from '#/ui/kit/Message';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import styles from './CaptchaField.module.css';
import { loadCaptcha } from './loadCaptcha';

/** The check that a person is there. The form goes on when it has succeeded. */
export function CaptchaField() {
  const { formatMessage } = useIntl();
  const { onChange } = useStoreField('verifiedRecaptcha').input;
  const place = useRef<HTMLDivElement>(null);
  const [tries, setTries] = useState(1);
  const [progress, setProgress] = useState<'loading' | 'shown' | 'failed'>('loading');

  useEffect(() => {
    let isGone = false;
    const show = async () => {
      const captcha = await loadCaptcha();
      if (isGone || !place.current) return;
      // The service draws only into a fresh element.
      const frame = place.current.appendChild(document.createElement('div'));
      const id = captcha.render(frame, {
        sitekey: deploymentSettings.captchaSiteKey ?? '',
        callback: () => {
          captcha.reset(id);
          onChange(true);
        },
      });
      setProgress('shown');
    };
    show().catch((error: unknown) => {
      console.error(error);
      if (!isGone) setProgress('failed');
    });
    return () => {
      isGone = true;
    };
  }, [onChange, tries]);

  const tryAgain = () => {
    setProgress('loading');
    setTries(tries + 1);
  };

  return (
    <div className={styles.field}>
      <div ref={place} />
      {progress === 'loading' && <Loader aria-label={formatMessage({ id: 'ui.page.loading' })} />}
      {progress === 'failed' && (
        <Message kind="error">
          <p>{formatMessage({ id: 'ui.reset_password.captcha_failed' })}</p>
          <TryAgainButton basic={false} text onTry={tryAgain} />
        </Message>
      )}
    </div>
  );
}
