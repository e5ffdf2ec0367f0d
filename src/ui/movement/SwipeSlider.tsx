import type { ReactNode } from 'react';
import { Slider } from './Slider';

interface SwipeSliderProps {
  readonly children: ReactNode;
  /** Swiping past one end comes out at the other. */
  readonly carouselSwipe?: boolean;
  /** Numbers in place of dots. */
  readonly pageNumbers?: boolean;
}

/** Pictures or cards to page through, one at a time: `<SwipeSlider>{pictures}</SwipeSlider>`. */
export function SwipeSlider({ children, carouselSwipe, pageNumbers = false }: SwipeSliderProps) {
  return (
    <Slider
      carouselSwipe={carouselSwipe}
      navType={pageNumbers ? 'numbers' : 'default'}
      hasMouse={false}
    >
      {children}
    </Slider>
  );
}
