/*
 * Shows a logo between two optional texts, for three blocks that share LogoFrame. Two of them get
 * their pictures from useLogos, which asks for the tenant's image of the block's type and reads
 * what useTenantImages holds. Until there is a picture, HeaderLogo falls back to a standard one.
 * The third shows a fixed logo and asks for nothing.
 */
import { useEffect, type ReactNode } from 'react';
import { QuarvelLogo } from '#/sign-in/QuarvelLogo';
import { findTenantImage } from '#/tenant/images/findTenantImage';
import { useTenantImages } from '#/tenant/images/useTenantImages';
import type { TenantImageRecord, TenantImageType } from '#/tenant/records';
import { Image } from '#/ui/kit/Image';
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import type { logoDefinition, makerDefinition } from './presentationDefinitions';
import styles from './presentation.module.css';

type LogoProps = BlockProps<typeof logoDefinition>;

/** The company's picture of the block's own type. */
export function LogoBlock(props: LogoProps) {
  const { own } = useLogos(props.type);
  return (
    <LogoFrame {...props}>
      <HeaderLogo source={own} />
    </LogoFrame>
  );
}

/** The company's second logo, if it has one. */
export function AlternateLogoBlock(props: LogoProps) {
  // Without an alternate logo the block shows the same as LogoBlock. The alternate one goes
  // without the coloured plate that HeaderLogo puts behind its picture.
  const { own, alternate } = useLogos(props.type);
  return (
    <LogoFrame {...props}>
      {alternate ? <Image src={alternate} alt="" className="logo" /> : <HeaderLogo source={own} />}
    </LogoFrame>
  );
}

/** Whose product this is. */
export function MakerBlock({ text1 }: BlockProps<typeof makerDefinition>) {
  return (
    <LogoFrame text1={text1} text2="">
      <QuarvelLogo />
    </LogoFrame>
  );
}

function useLogos(type: string) {
  const { images, alternateLogo, loadTenantImages } = useTenantImages();
  // The cast checks nothing: the block's type has to be one of the tenant's image types for a
  // picture to be found.
  const imageType = type as TenantImageType;
  // The void keeps the call's result from being returned, as React would take it for the effect's
  // clean-up function.
  useEffect(() => void loadTenantImages(imageType), [loadTenantImages, imageType]);
  return {
    own: findSource(findTenantImage(images, imageType)),
    alternate: findSource(alternateLogo),
  };
}

function findSource(image: TenantImageRecord | undefined): string | undefined {
  // The SVG goes before the other image, and an empty string counts as none. The result has to be
  // undefined then, because the default of HeaderLogo's source steps in for nothing else.
  return image?.svg || image?.image || undefined;
}

interface LogoFrameProps extends Pick<LogoProps, 'text1' | 'text2'> {
  readonly children: ReactNode;
}

/** Made for the coloured header of the application, and shown on its colour. */
function HeaderLogo({ source = IMAGE_ASSETS.QUARVEL_LOGO }: { readonly source?: string }) {
  return (
    <span className={styles.plate}>
      <Image src={source} alt="" className="logo" />
    </span>
  );
}

function LogoFrame({ text1, text2, children }: LogoFrameProps) {
  return (
    <BlockFrame align="centered" className={styles.logo}>
      {text1 && <span className="text">{text1}</span>}
      {children}
      {text2 && <span className="text">{text2}</span>}
    </BlockFrame>
  );
}
