import {act, render, screen} from '@testing-library/react-native';
import React from 'react';
import {Text} from 'react-native';
import type {ApiFetchState} from './fetchState';
import {RefreshableScrollView} from './RefreshableLists';

const Page = ({data, isError = false}: {data?: string; isError?: boolean}) => (
  <RefreshableScrollView apiEffect={{isLoading: !data && !isError, isError} as ApiFetchState}>
    <Text>{data ?? 'Nobody'}</Text>
  </RefreshableScrollView>
);

test('content that loads afresh stays for an answer that comes at once, and no longer', () => {
  jest.useFakeTimers();
  render(<Page />);
  expect(screen.getByLabelText('Loading')).toBeVisible();
  screen.rerender(<Page data="Amara" />);

  screen.rerender(<Page />);
  expect(screen.getByText('Amara')).toBeVisible();
  screen.rerender(<Page data="Noel" />);
  expect(screen.getByText('Noel')).toBeVisible();

  screen.rerender(<Page />);
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByLabelText('Loading')).toBeVisible();
  expect(screen.queryByText(/Noel|Nobody/)).toBeNull();

  screen.rerender(<Page isError />);
  screen.rerender(<Page />);
  expect(screen.getByLabelText('Loading')).toBeVisible();
  jest.useRealTimers();
});
