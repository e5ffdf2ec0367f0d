import type { ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';
import { createBrandProperties } from '../../admin/brandProperties';
import styles from './KitPageFrame.module.css';
import { KIT_DEFAULT_TENANT, type KitTenant } from './records';

interface KitPageFrameProps {
  /** Without one the page wears the maker's logo and colour. */
  readonly tenant?: KitTenant;
  readonly children?: ReactNode;
}

/** A card on the company's colour and picture, for people who aren't signed in yet. */
export function KitPageFrame({ tenant, children }: KitPageFrameProps) {
  const { formatMessage } = useIntl();
  const { color_primary, header_color } = KIT_DEFAULT_TENANT.branding_obj;
  const brand = createBrandProperties({
    primary: tenant?.branding_obj?.color_primary ?? color_primary,
    secondary: tenant?.branding_obj?.header_color ?? header_color,
  });
  const { alternate_logo: alternateLogo, background, logo } = tenant?.images ?? {};
  const ownLogo = alternateLogo ?? logo;
  const alt = formatMessage({ id: tenant ? 'console.kit.company_logo' : 'console.kit.maker_logo' });
  return (
    <main
      className={styles.page}
      style={{ ...brand, backgroundImage: background && `url(${JSON.stringify(background)})` }}
    >
      <div className={styles.card}>
        <h1 className={styles.logo}>
          {ownLogo ? (
            <img src={ownLogo} alt={alt} />
          ) : (
            // It is white.
            <img src={IMAGE_ASSETS.QUARVEL_LOGO} alt={alt} className={styles.plate} />
          )}
        </h1>
        {children}
      </div>
    </main>
  );
}
