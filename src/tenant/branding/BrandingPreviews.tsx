/*
 * Draws sample screens for sign-in, application and chat from the saved branding, and a section
 * with the bot's icon alone where bot branding is on. Each screen is a BrandingPreview with a
 * fixed picture over the primary colour, and the company's own parts are laid behind or upon it.
 * Because the saved values come in and not the draft, typing in the form leaves these colours and
 * logos as they are until a save.
 */
import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { UserAvatar } from '#/people/avatars/UserAvatar';
import { Header } from '#/ui/kit/Header';
import { BrandingPreview } from './BrandingPreview';
import styles from './BrandingPreviews.module.css';
import type { BrandingValues, ImageValue } from './brandingValues';
import appPicture from './pictures/app.svg';
import chatPicture from './pictures/chat.svg';
import loginPicture from './pictures/login.svg';

interface BrandingPreviewsProps {
  readonly saved: BrandingValues;
  /** The agent's icon, as an address. */
  readonly botIcon: string;
  readonly hasBotBranding: boolean;
}

/** How the screens look with what is saved. */
export function BrandingPreviews({ saved, botIcon, hasBotBranding }: BrandingPreviewsProps) {
  const { formatMessage } = useIntl();
  const userId = useAppSelector(getCurrentUserId);
  // An empty customColor draws no band, so the primary colour shows through in the header's place.
  const { primaryColor, customColor } = saved;
  const logo = getAddress(saved.applicationLogo);
  // The sign-in screen borrows the application's logo when it has none of its own. With neither,
  // no logo is drawn.
  const loginLogo = getAddress(saved.logInPageLogo) ?? logo;
  const logoText = formatMessage({ id: 'console.branding.logo_alt' });
  // As a mask the picture gives only its shape, and its own colours don't show. The same element
  // serves the chat screen and the section below it.
  const icon = <span className={styles.icon} style={{ maskImage: `url("${botIcon}")` }} />;
  return (
    <>
      <BrandingPreview
        title={formatMessage({ id: 'console.branding.login_view' })}
        picture={loginPicture}
        color={primaryColor}
        background={getAddress(saved.backgroundImage)}
        behind={<div className={styles.panel} style={{ backgroundColor: primaryColor }} />}
      >
        {loginLogo && <img src={loginLogo} alt={logoText} className={styles.loginLogo} />}
      </BrandingPreview>
      <BrandingPreview
        title={formatMessage({ id: 'console.branding.app_view' })}
        picture={appPicture}
        color={primaryColor}
        behind={
          customColor && <div className={styles.band} style={{ backgroundColor: customColor }} />
        }
      >
        {logo && <img src={logo} alt={logoText} className={styles.appLogo} />}
      </BrandingPreview>
      <BrandingPreview
        title={formatMessage({ id: 'console.branding.chat_view' })}
        picture={chatPicture}
        color={primaryColor}
      >
        <span className={styles.bot}>{icon}</span>
        <span className={styles.person}>
          <span className="only-heard">{formatMessage({ id: 'ui.chat.you' })}</span>
          <UserAvatar userId={userId} />
        </span>
      </BrandingPreview>
      {hasBotBranding && (
        <section>
          <Header as="h4">{formatMessage({ id: 'console.branding.safe_area' })}</Header>
          <p className={styles.hint}>{formatMessage({ id: 'console.branding.safe_area_hint' })}</p>
          <div className={styles.safeArea}>{icon}</div>
        </section>
      )}
    </>
  );
}

/**
 * Answers for saved images only. A File, pasted source and null all give undefined, and the caller
 * then leaves the picture out or takes another.
 */
function getAddress(image: ImageValue): string | undefined {
  // The url key tells a saved record from a File, which is an object too but has no such key.
  const isSaved = typeof image === 'object' && image !== null && 'url' in image;
  // The svg goes first. With an empty svg and an image the image's address is taken, and with both
  // empty the result is undefined, not an empty string.
  return (isSaved && (image.svg || image.image)) || undefined;
}
