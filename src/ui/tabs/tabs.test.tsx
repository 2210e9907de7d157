import {act, fireEvent, render, screen} from '@testing-library/react-native';
import React from 'react';
import {Capsule} from './Capsule';
import {PageTab} from './PageTab';

jest.useFakeTimers();
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

describe('PageTab', () => {
  const onSelected = jest.fn();
  const periods = (selectedValue: string, ...more: string[]) => (
    <PageTab
      items={['day', 'week', 'month', ...more].map(value => ({value, label: value}))}
      selectedValue={selectedValue}
      onSelected={onSelected}
      appAnalyticsId="Periods"
    />
  );
  beforeEach(() => onSelected.mockClear());

  test('reports a choice when its indicator has arrived, also if another tab appears meanwhile', () => {
    const {rerender} = render(periods('day'));
    pass(200);
    fireEvent.press(screen.getByText('month'));
    pass(50);
    rerender(periods('day', 'year'));
    expect(onSelected).not.toHaveBeenCalled();
    expect(screen.getByRole('button', {name: 'day', selected: true})).toBeTruthy();
    pass(200);
    expect(onSelected.mock.calls).toEqual([['month']]);
    expect(screen.getByRole('button', {name: 'month', selected: true})).toBeTruthy();
  });

  test('reports only the last of two quick choices, and follows its page without reporting', () => {
    const {rerender} = render(periods('day'));
    pass(200);
    fireEvent.press(screen.getByText('month'));
    pass(50);
    fireEvent.press(screen.getByText('week'));
    pass(200);
    expect(onSelected.mock.calls).toEqual([['week']]);

    rerender(periods('month'));
    pass(200);
    expect(screen.getByRole('button', {name: 'month', selected: true})).toBeTruthy();
    expect(onSelected).toHaveBeenCalledTimes(1);
  });
});

describe('Capsule', () => {
  const filters = [{filterLabel: 'Free'}, {filterLabel: 'Near me'}];
  const selected = () => screen.queryAllByRole('button', {selected: true}).length;

  test.each([
    {clearFilter: false, reported: [1, -1, 1, 0], selectedAfterEach: [1, 0, 1, 1]},
    {clearFilter: true, reported: [1, 1, 1, 0], selectedAfterEach: [0, 0, 0, 0]},
  ])('clears with a second tap (clearFilter $clearFilter)', ({clearFilter, reported, selectedAfterEach}) => {
    const onSelected = jest.fn();
    render(<Capsule items={filters} clearFilter={clearFilter} onSelected={onSelected} appAnalyticsId="F" />);
    const after = ['Near me', 'Near me', 'Near me', 'Free'].map(label => {
      fireEvent.press(screen.getByText(label));
      return selected();
    });
    expect(onSelected.mock.calls.flat()).toEqual(reported);
    expect(after).toEqual(selectedAfterEach);
  });
});
