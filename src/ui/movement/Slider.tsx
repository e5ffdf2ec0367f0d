import {
  Children,
  isValidElement,
  useId,
  useState,
  type CSSProperties,
  type ReactNode,
} from 'react';
import { useIntl } from '#/i18n/useIntl';
import type { MessageId } from '#/i18n/messageIds';
import { classNames } from '#/ui/kit/classNames';
import styles from './Slider.module.css';
import { SliderControls } from './SliderControls';
import { useSwipe } from './useSwipe';

export interface SliderProps {
  /** The slides, side by side; only one is seen. */
  readonly children: ReactNode;
  /** Given, the owner keeps which slide is shown, and says it in `activeSlide`. */
  readonly setActiveSlide?: (index: number) => void;
  readonly activeSlide?: number;
  /** Swiping past one end comes out at the other. */
  readonly carouselSwipe?: boolean;
  /** What stands below: a dot for each slide, its number, or nothing. */
  readonly navType?: 'default' | 'numbers' | 'none';
  /** Tabs above the slides, in place of what stands below. */
  readonly tabs?: readonly { readonly title: MessageId }[];
  readonly sliderHeight?: CSSProperties['height'];
  /** Makes each slide scroll by itself. */
  readonly sliderItemHeight?: CSSProperties['height'];
  readonly swipeable?: boolean;
  /** Whether dragging with the mouse counts as swiping. */
  readonly hasMouse?: boolean;
}

/**
 * Several views in one place, to swipe through or to choose by tab, number or dot:
 *
 * `<Slider tabs={[{ title: 'label.show' }, { title: 'label.sort_by' }]} carouselSwipe={false}><Shown /><Order /></Slider>`
 */
export function Slider({
  children,
  setActiveSlide,
  activeSlide = 0,
  carouselSwipe = true,
  navType = 'default',
  tabs,
  sliderHeight,
  sliderItemHeight,
  swipeable = true,
  hasMouse = true,
}: SliderProps) {
  const intl = useIntl();
  const id = useId();
  const [ownActive, setOwnActive] = useState(0);
  const slides = Children.toArray(children);
  const count = slides.length;
  const last = count - 1;
  const active = Math.max(0, Math.min(setActiveSlide ? activeSlide : ownActive, last));
  const choose = setActiveSlide ?? setOwnActive;

  const swipe = useSwipe({
    isDisabled: !swipeable || count < 2,
    hasMouse,
    onSwipe: (step) => {
      const next = active + step;
      if (next >= 0 && next <= last) choose(next);
      else if (carouselSwipe) choose(next < 0 ? last : 0);
    },
  });
  const type = tabs ? 'tabs' : navType;
  const controls = type !== 'none' && count > 1 && (
    <SliderControls
      type={type}
      id={id}
      count={count}
      active={active}
      titles={tabs?.map(({ title }) => intl.formatMessage({ id: title }))}
      onChoose={choose}
    />
  );
  return (
    <div data-component="Slider" className={styles.slider} style={{ height: sliderHeight }}>
      {tabs && controls}
      <div
        {...swipe}
        data-component="Swipeable"
        className={classNames(styles.frame, sliderItemHeight != null && styles.scrolling)}
        style={{ height: sliderItemHeight }}
      >
        <div
          data-component="SliderStrip"
          data-active={active}
          data-count={count}
          className={styles.strip}
          style={{ '--active': active } as CSSProperties}
        >
          {slides.map((slide, index) => (
            <div
              key={isValidElement(slide) ? slide.key : index}
              id={`${id}-${index}`}
              role={controls ? 'tabpanel' : undefined}
              aria-labelledby={controls ? `${id}-control-${index}` : undefined}
              data-component="SliderItem"
              className={styles.item}
              inert={index !== active}
            >
              {slide}
            </div>
          ))}
        </div>
      </div>
      {!tabs && controls}
    </div>
  );
}
