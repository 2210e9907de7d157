import {fireEvent, render, screen} from '@testing-library/react-native';
import React, {useState} from 'react';
import {View} from 'react-native';
import {dayjs} from '../../core/dates';
import {CustomCalendar, type CalendarHeaderProps} from './CustomCalendar';

const now = dayjs('2028-01-31');
const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}));
const title = () => screen.getByRole('heading').props.children;

test('the arrows stop at the first and the last allowed month', () => {
  const setSelectedMonth = jest.fn();
  render(
    <CustomCalendar
      now={now}
      minDate="2027-12-15"
      maxDate="2028-01-31"
      setSelectedMonth={setSelectedMonth}
    />,
  );
  press('Next Month');
  expect(setSelectedMonth).not.toHaveBeenCalled();
  press('Previous Month');
  expect(title()).toBe('December 2027');
  press('Previous Month');
  expect(title()).toBe('December 2027');
  expect(setSelectedMonth.mock.calls).toEqual([['2027-12-31']]);
  press('Next Month');
  expect(title()).toBe('January 2028');
});

test('a header of the caller’s own steps from the date that the caller keeps', () => {
  const Header = ({renderArrow}: CalendarHeaderProps) => <View>{renderArrow('right')}</View>;
  const reported: string[] = [];
  const Sheet = () => {
    const [date, setDate] = useState('2028-01-31');
    return (
      <CustomCalendar
        now={now}
        initialDate={date}
        customHeader={Header}
        setSelectedMonth={month => {
          reported.push(month);
          setDate(month);
        }}
      />
    );
  };
  render(<Sheet />);
  press('Next Month');
  press('Next Month');
  expect(reported).toEqual(['2028-02-29', '2028-03-29']);
});
