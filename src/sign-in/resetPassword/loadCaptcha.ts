/** What the page uses of the captcha service. */
export interface Captcha {
  /** Draws a check into an empty element, and gives its number. */
  readonly render: (
    element: HTMLElement,
    options: { readonly sitekey: string; readonly callback: () => void },
  ) => number;
  readonly reset: (id: number) => void;
}

declare global {
  interface Window {
    grecaptcha?: Captcha;
    quarvelCaptchaReady?: () => void;
  }
}

const SCRIPT = 'https://www.google.com/recaptcha/api.js?render=explicit&onload=quarvelCaptchaReady';

let loading: Promise<Captcha> | undefined;

/** Loads the service once a page life; after a failure the next call tries again. */
export function loadCaptcha(): Promise<Captcha> {
  loading ??= addScript().catch((error: unknown) => {
    loading = undefined;
    throw error;
  });
  return loading;
}

function addScript(): Promise<Captcha> {
  return new Promise((resolve, reject) => {
    const script = document.createElement('script');
    window.quarvelCaptchaReady = () => {
      if (window.grecaptcha) resolve(window.grecaptcha);
    };
    script.onerror = () => {
      script.remove();
      reject(new Error('The captcha service could not be loaded.'));
    };
    script.async = true;
    script.defer = true;
    script.src = SCRIPT;
    document.head.append(script);
  });
}
