/*
 * Checks the masthead, notices, headings and skeletons by what a user can see, press or hear.
 * Queries go by role and spoken name where they can, and fall back on test IDs and styles for
 * shapes without words. Default queries pass over elements hidden from screen readers, and several
 * checks depend on that.
 */
import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { Text } from 'react-native';

import { DestinationMasthead } from '@/design/destination/DestinationMasthead';
import { GroupHeading } from '@/design/destination/GroupHeading';
import { OFFLINE_ICON } from '@/design/destination/icons';
import { LoadingPlaceholder } from '@/design/destination/LoadingPlaceholder';
import { MastheadTitle } from '@/design/destination/MastheadTitle';
import { RowListSkeleton } from '@/design/destination/RowListSkeleton';
import { EmptyState } from '@/design/notices/EmptyState';
import { InlineNotice } from '@/design/notices/InlineNotice';
import { SaltmereColors } from '@/design/tokens';

describe('DestinationMasthead', () => {
  // The second number is the title's font size. The title gets no size from the test, so a pass
  // also shows that the masthead's compact flag reaches it through the context.
  it.each([
    [false, 26],
    [true, 22],
  ])('compact %s: goes back, and sets the size of its title', (compact, fontSize) => {
    const onBack = jest.fn();
    render(
      <DestinationMasthead compact={compact} onBack={onBack}>
        <MastheadTitle>Tonight</MastheadTitle>
      </DestinationMasthead>,
    );
    fireEvent.press(screen.getByRole('button', { name: 'Back' }));
    expect(onBack).toHaveBeenCalledTimes(1);
    expect(screen.getByRole('header', { name: 'Tonight' })).toHaveStyle({ fontSize });
  });
});

describe('EmptyState', () => {
  // The spy is shared and each button passes its own word, so one list of calls shows both which
  // action ran and when.
  it('offers its actions in order, each doing its own', () => {
    const tried = jest.fn();
    render(
      <EmptyState
        actions={[
          { label: 'Try again', onPress: () => tried('again') },
          { label: 'See tomorrow', onPress: () => tried('tomorrow') },
        ]}
        announce
        primary={{ label: 'Search', onPress: () => tried('search') }}
        testID="empty"
        title="Nothing tonight"
      />,
    );
    // Presses the buttons in the order they are rendered. "search" comes first in the result
    // although primary is passed after actions, so the main button has to stand before the others.
    screen.getAllByRole('button').forEach((button) => fireEvent.press(button));
    expect(tried.mock.calls.flat()).toEqual(['search', 'again', 'tomorrow']);
    expect(screen.getByTestId('empty').props.accessibilityLiveRegion).toBe('polite');
  });

  it('shows the given mark in place of the lighthouse', () => {
    // Lets the queries see elements hidden from screen readers. Without it the last check could
    // pass while a lighthouse was still drawn.
    const hidden = { includeHiddenElements: true };
    const { rerender } = render(<EmptyState title="Nothing tonight" />);
    expect(screen.getByTestId('lighthouse-symbol', hidden)).toHaveStyle({
      height: 72,
      opacity: 0.32,
    });

    rerender(<EmptyState mark={<Text>Mark</Text>} title="Nothing tonight" />);
    expect(screen.getByText('Mark')).toBeOnTheScreen();
    expect(screen.queryByTestId('lighthouse-symbol', hidden)).toBeNull();
  });
});

describe('InlineNotice', () => {
  // The same body text is looked up before and after the rerender, so only the title accounts for
  // its move from filling the row to being indented.
  it('sets a lone body in the head row, and below the title when there is one', () => {
    const { rerender } = render(<InlineNotice body="You’re offline." icon={OFFLINE_ICON} />);
    expect(screen.getByText('You’re offline.')).toHaveStyle({ flex: 1 });

    rerender(<InlineNotice body="You’re offline." icon={OFFLINE_ICON} title="No weather" />);
    expect(screen.getByText('No weather')).toHaveStyle({ flex: 1 });
    expect(screen.getByText('You’re offline.')).toHaveStyle({ marginStart: 26 });
    // No action was passed, so no button may appear.
    expect(screen.queryByRole('button')).toBeNull();
  });
});

describe('GroupHeading', () => {
  // Each pair holds the extra props and the name to be read. The aside is joined on with a comma,
  // unless an accessibilityLabel is given, which replaces the whole name.
  it.each([
    [{}, 'Tonight'],
    [{ aside: '3 events' }, 'Tonight, 3 events'],
    [{ aside: '3 events', accessibilityLabel: 'Tonight, the 4th' }, 'Tonight, the 4th'],
  ])('with %j is read as "%s"', (props, name) => {
    render(<GroupHeading label="Tonight" {...props} />);
    expect(screen.getByRole('header', { name })).toHaveTextContent('Tonight');
    // The aside may be heard only as part of the heading's name, not met a second time as text of
    // its own.
    expect(screen.queryByText('3 events')).toBeNull();
  });
});

describe('skeletons', () => {
  const hidden = { includeHiddenElements: true };

  it('are one busy element to a screen reader', () => {
    render(
      <LoadingPlaceholder accessibilityLabel="Loading your list">
        <RowListSkeleton />
      </LoadingPlaceholder>,
    );
    expect(
      screen.getByRole('progressbar', { name: 'Loading your list', busy: true }),
    ).toBeOnTheScreen();
    // The rows are drawn but hidden, so the default query finds none. The next test finds them the
    // same way once the placeholder is gone.
    expect(screen.queryByTestId('skeleton-row')).toBeNull();
  });

  // The first number is the rows asked for, the second the rows drawn. undefined takes the
  // default, and anything below one is raised to one.
  it.each([
    [undefined, 3],
    [0, 1],
    [-2, 1],
    [5, 5],
  ])('of %s rows are %i', (rows, count) => {
    render(<RowListSkeleton rows={rows} />);
    expect(screen.getAllByTestId('skeleton-row')).toHaveLength(count);
  });

  // Five rows are needed to see the patterns start again, at the fourth.
  it('take the three patterns of lines in turn', () => {
    render(<RowListSkeleton rows={5} />);
    const firstLines = screen.getAllByTestId('skeleton-row', hidden).map((row) => {
      const lines = within(row).UNSAFE_getAllByProps({ height: 16 });
      return lines[0]!.props.width;
    });
    expect(firstLines).toEqual(['78%', '64%', '84%', '78%', '64%']);
    // The second row is checked because the first has no rule above it.
    expect(screen.getAllByTestId('skeleton-row')[1]).toHaveStyle({
      borderTopColor: SaltmereColors.light.border,
    });
  });
});
