/*
 * Tests the sliders, the gallery and the scroll area through what a user does and sees: pointer
 * drags, keys, clicks and scroll events. The slider tests share the slides and the drag helper,
 * which reads the shown slide from the page after each gesture. Layout is set by hand where a
 * component measures it.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { ImageGallery } from './ImageGallery';
import { ScrollArea } from './ScrollArea';
import { Slider, type SliderProps } from './Slider';
import { SwipeSlider } from './SwipeSlider';

const slides = ['One', 'Two', 'Three'].map((text) => <p key={text}>{text}</p>);
/**
 * Slider makes each slide inert but the active one, so this finds the one in view.
 */
const getShown = () => document.querySelector('[data-component="SliderItem"]:not([inert])');

/**
 * Drags from (100, 100) by the given pixels and returns the text of the slide shown afterwards. A
 * negative way goes left, to the next slide. The events bubble from the slide's content up to the
 * swipe handlers of the frame.
 */
function drag(way: number, pointerType = 'touch', wayDown = 0) {
  const target = getShown()?.firstElementChild ?? document.body;
  const pointer = { pointerType, isPrimary: true, button: 0 };
  fireEvent.pointerDown(target, { ...pointer, clientX: 100, clientY: 100 });
  fireEvent.pointerMove(target, { ...pointer, clientX: 100 + way, clientY: 100 + wayDown });
  fireEvent.pointerUp(target, { ...pointer, clientX: 100 + way, clientY: 100 + wayDown });
  return getShown()?.textContent;
}

test('swipes page through slides and come out at the other end', () => {
  render(<SwipeSlider>{slides}</SwipeSlider>);
  expect(drag(-40)).toBe('Two');
  // None of these turns the page: SwipeSlider leaves the mouse out, 5 pixels are below the
  // threshold of 10, and 80 down against 40 sideways counts as scrolling.
  expect([drag(-40, 'mouse'), drag(-5), drag(-40, 'touch', 80)]).toEqual(['Two', 'Two', 'Two']);
  // From Two back to One, then past the beginning to Three, then past the end to One again.
  expect([drag(40), drag(40), drag(-40)]).toEqual(['One', 'Three', 'One']);
});

// Each case drags right by 40 from the slide it starts on. Only the third goes round, from One to
// Three. In the last one the owner is told of index 0 but keeps activeSlide at 1, so Two stays.
test.each<[string, SliderProps, string]>([
  ['stops at its ends', { children: slides, carouselSwipe: false }, 'One'],
  ['ignores swipes', { children: slides, swipeable: false }, 'One'],
  ['takes the mouse, too', { children: slides }, 'Three'],
  ['waits for its owner', { children: slides, setActiveSlide: () => {}, activeSlide: 1 }, 'Two'],
])('a slider %s', (_name, props, shown) => {
  render(<Slider {...props} />);
  expect(drag(40, 'mouse')).toBe(shown);
});

test('tabs read their messages and follow the arrow keys', async () => {
  const user = userEvent.setup();
  render(
    <Slider tabs={[{ title: 'label.show' }, { title: 'label.sort_by' }, { title: 'label.time' }]}>
      {slides}
    </Slider>,
  );
  await user.tab();
  await user.keyboard('{ArrowRight}');
  expect(document.activeElement?.textContent).toBe('Sort by');
  expect(screen.getByRole('tabpanel', { name: 'Sort by' }).textContent).toBe('Two');
  // End goes to the third tab, and ArrowRight stays there, although swipes would go round in this
  // slider.
  await user.keyboard('{End}{ArrowRight}');
  expect(getShown()?.textContent).toBe('Three');
});

const IMAGES = [1, 2].map((id) => ({ id, caption: `Side ${id}`, image_480: `${id}.png` }));

test('a gallery enlarges the picture that was pressed, and loads a product whose pictures fail once', async () => {
  const user = userEvent.setup();
  const loadProduct = vi.fn<(productID: number) => void>();
  function Product() {
    const [active, setActive] = useState(0);
    return (
      <ImageGallery
        images={IMAGES}
        productID={7}
        activeImage={active}
        setActiveImage={(_productID, index) => () => setActive(index)}
        loadProduct={loadProduct}
      />
    );
  }
  render(<Product />);
  await user.click(screen.getByRole('tab', { name: '2 of 2' }));
  await user.click(screen.getByRole('button', { name: 'Show picture 2 larger' }));
  // The lightbox is a module that loads on first opening, so the picture has to be waited for. Its
  // name is the caption; the slides and thumbnails have an empty alt.
  const large = await screen.findByRole('img', { name: 'Side 2' });
  await user.click(screen.getByRole('button', { name: 'Side 1' }));
  await waitFor(() => expect(screen.getByRole('img', { name: 'Side 1' })).toBeTruthy());
  // The large picture is keyed by its id, so another one gets a new element.
  expect(large.isConnected).toBe(false);

  const failing = screen.getByRole('img', { name: 'Side 1' });
  fireEvent.error(failing);
  fireEvent.error(failing);
  // The gallery remembers the id that has failed, so the second error asks for nothing more.
  expect(loadProduct.mock.calls).toEqual([[7]]);
});

test('a scroll area tells of more below until its end was seen', () => {
  const { container } = render(<ScrollArea indicateScrolling>Long</ScrollArea>);
  const view = container.querySelector('.scroll-content') ?? container;
  const scroll = (scrollTop: number, scrollHeight: number) => {
    for (const [name, value] of Object.entries({ clientHeight: 100, scrollHeight })) {
      // The test page has no layout, so the heights are set by hand; configurable lets the next
      // call set them again.
      Object.defineProperty(view, name, { value, configurable: true });
    }
    view.scrollTop = scrollTop;
    fireEvent.scroll(view);
    return container.querySelector('.scrolling') !== null;
  };
  // At the top 100 + 0 falls short of 299, so there is more. At 200 the sum of 300 reaches the
  // end, and scrolling back up doesn't bring the hint back.
  const seen = [scroll(0, 300), scroll(200, 300), scroll(0, 300)];
  expect(seen).toEqual([true, false, false]);
  // Content of 90 fits into 100, which clears what was seen; once it is longer again, the hint
  // returns.
  expect([scroll(0, 90), scroll(0, 300)]).toEqual([false, true]);
});
