/*
 * Renders the brand components and checks what a screen reader finds, which artwork is chosen and
 * at what size. The masthead's cases change the global window width, which is put back after each
 * test.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';

import { BrandLockup } from '@/design/brand/BrandLockup';
import { HarborBadge } from '@/design/brand/HarborBadge';
import { MastheadBrand } from '@/design/brand/MastheadBrand';

const usual = { window: Dimensions.get('window'), screen: Dimensions.get('screen') };
// `Dimensions` is shared by the whole test file, so a width left behind would decide the layout of
// later tests.
afterEach(() => Dimensions.set(usual));

describe('single marks', () => {
  it('are decoration without a label and an image with one', () => {
    const { rerender } = render(<HarborBadge />);
    // The default query passes over elements hidden from accessibility, so null here means hidden,
    // not missing.
    expect(screen.queryByTestId('harbor-badge')).toBeNull();

    rerender(<HarborBadge accessibilityLabel="Saltmere" />);
    expect(screen.getByRole('img', { name: 'Saltmere' })).toBe(screen.getByTestId('harbor-badge'));
  });
});

describe('BrandLockup', () => {
  // Widths follow from the height and the image's ratio: 80 is capped at 52, and 52 × 362 / 185
  // rounds to 102. Compact ignores the asked height and draws at 26.
  it.each([
    ['a title, however high it is asked for', { height: 80 }, 'brand-lockup', 102, 52],
    ['compact', { variant: 'compact', height: 80 }, 'lighthouse-symbol', 24, 26],
    ['on a light ground', { tone: 'onLight', height: 28 }, 'lighthouse-symbol', 26, 28],
  ] as const)('draws %s', (_, props, testID, width, height) => {
    render(<BrandLockup {...props} />);
    expect(screen.getByRole('img', { name: 'Saltmere' })).toBe(screen.getByTestId(testID));
    expect(screen.getByTestId(testID)).toHaveStyle({ width, height });
  });
});

describe('MastheadBrand', () => {
  it('is the lockup alone without anything to open', () => {
    render(<MastheadBrand />);
    expect(screen.getByRole('header', { name: 'Saltmere' })).toBeOnTheScreen();
    expect(screen.queryByTestId('feed-product-actions')).toBeNull();
  });

  it('offers what it was given, in its own order', () => {
    const onOpenForecast = jest.fn();
    // The handlers are passed with the forecast first, yet the tide watch is expected first: the
    // order belongs to the component, not to the caller.
    render(<MastheadBrand onOpenForecast={onOpenForecast} onOpenTideWatch={jest.fn()} />);

    expect(screen.getAllByRole('button').map((button) => button.props.testID)).toEqual([
      'tide-watch-button',
      'forecast-button',
    ]);
    const forecast = screen.getByRole('button', { name: 'Extended Forecast' });
    // Tied to the end only, because the icon may put text of its own before the label.
    expect(forecast).toHaveTextContent(/Forecast$/);
    fireEvent.press(forecast);
    // Called with no arguments: the press event must not reach the handler.
    expect(onOpenForecast).toHaveBeenCalledWith();
  });

  // The two widths lie on either side of the limit: 399 still gets the narrow lockup and buttons,
  // 400 already the wide ones.
  it.each([
    [399, 138, 40, 58],
    [400, 159, 46, 66],
  ])('fits a window %i wide', (window, width, height, minWidth) => {
    Dimensions.set({ ...usual, window: { ...usual.window, width: window } });
    render(<MastheadBrand onOpenSearch={jest.fn()} />);
    expect(screen.getByTestId('masthead-lockup-art', { includeHiddenElements: true })).toHaveStyle({
      width,
      height,
    });
    expect(screen.getByTestId('search-button')).toHaveStyle({ minWidth, height: 44 });
  });
});
