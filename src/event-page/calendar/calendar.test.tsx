/*
 * Drives the calendar control and the choices together through the real useDetailCalendar, so that
 * a press on the one is seen to open the other. The launch underneath is mocked, and each test
 * sets what it reports through show.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { type CalendarLaunch, useCalendarLaunch } from '@/cards/calendar/calendar-launch';
import { CalendarChoices } from '@/event-page/calendar/CalendarChoices';
import { CalendarControl } from '@/event-page/calendar/CalendarControl';
import { useDetailCalendar } from '@/event-page/calendar/useDetailCalendar';
import { sampleEvent } from '@test/event-samples';

jest.mock('@/cards/calendar/calendar-launch');

/**
 * One hook call feeds both components. A call for each would give each its own open flag, and the
 * control would no longer open the choices.
 */
function Calendar() {
  const calendar = useDetailCalendar(sampleEvent());
  return (
    <>
      <CalendarControl calendar={calendar} />
      <CalendarChoices calendar={calendar} />
    </>
  );
}

function show(changes: Partial<CalendarLaunch> = {}) {
  const launch: CalendarLaunch = {
    available: true,
    canOpenOther: true,
    openGoogle: jest.fn(),
    openOther: jest.fn(),
    failureMessage: null,
    ...changes,
  };
  // This has to come before render, because Calendar calls the hook while it renders.
  jest.mocked(useCalendarLaunch).mockReturnValue(launch);
  render(<Calendar />);
  return launch;
}

const control = () => screen.getByRole('button', { name: 'Add to Calendar' });

it('offers the calendars while its control is on', () => {
  const launch = show();
  expect(control()).toBeCollapsed();
  fireEvent.press(control());
  expect(control()).toBeExpanded();
  fireEvent.press(screen.getByRole('button', { name: 'Google Calendar' }));
  fireEvent.press(screen.getByRole('button', { name: 'Other calendar app' }));
  expect(launch.openGoogle).toHaveBeenCalledTimes(1);
  expect(launch.openOther).toHaveBeenCalledTimes(1);
  fireEvent.press(control());
  expect(screen.queryByTestId('add-to-calendar-choices')).toBeNull();
});

it('leaves out a calendar that the phone lacks', () => {
  show({ canOpenOther: false });
  fireEvent.press(control());
  expect(screen.queryByTestId('add-to-calendar-other')).toBeNull();
});

it('tells of a failure with the choices closed, but not without a calendar', () => {
  const failureMessage = "Couldn't open Google Calendar.";
  // Nothing is pressed here, so open is still false and the message has to appear without the
  // choices.
  show({ failureMessage });
  expect(screen.getByText(failureMessage)).toBeOnTheScreen();
  expect(screen.queryByTestId('add-to-calendar-choices')).toBeNull();
  screen.unmount();
  show({ failureMessage, available: false });
  // Null means that neither component rendered anything: an unavailable calendar outweighs the
  // failure message.
  expect(screen.toJSON()).toBeNull();
});
