import {fireEvent, render, screen} from '@testing-library/react-native';
import React from 'react';
import {HorizontalSlider} from './HorizontalSlider';

test.each([
  {limits: {min: 600, max: 5000, stepValue: 4}, from: 996, way: 'increment', to: 1000},
  {limits: {min: 2, max: 8.33}, from: 8.33, way: 'decrement', to: 8},
])('who cannot drag gets from $from to $to', ({limits, from, way, to}) => {
  const onSlidingComplete = jest.fn();
  render(
    <HorizontalSlider
      {...limits}
      width={342}
      initialValue={from}
      outputFormatter={String}
      onSlidingComplete={onSlidingComplete}
    />,
  );
  fireEvent(screen.getByRole('adjustable'), 'accessibilityAction', {nativeEvent: {actionName: way}});
  expect(onSlidingComplete).toHaveBeenCalledWith(to);
});
