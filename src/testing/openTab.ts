import {fireEvent, screen} from '@testing-library/react-native';

/** Goes to a tab once the tab bar stands, and ends when it is the current one. */
export async function openTab(name: 'Home' | 'Explore' | 'Rewards' | 'Profile'): Promise<void> {
  fireEvent.press(await screen.findByRole('tab', {name}));
  await screen.findByRole('tab', {name, selected: true});
}

/** What home does for somebody who has been elsewhere, it does again. */
export async function returnHome(): Promise<void> {
  await openTab('Explore');
  await openTab('Home');
}
