import {renderHook} from '@testing-library/react-native';
import {MAP_EVENT, type Position} from './mapMessages';
import {useMapPage} from './useMapPage';

const venueAt = (location: string, latLng: [number, number]) => ({
  ...{area: 'Tampines', address: '', postalCode: '520030', location, latLng},
});

test('pin and card keep in step, also for two venues that share a pin', () => {
  const shared: [number, number] = [1.3532, 103.9405];
  const venues = [venueAt('Pool', [1.33, 103.85]), venueAt('Hall', shared), venueAt('Studio', shared)];
  const injectJavaScript = jest.fn();
  const snapToItem = jest.fn();
  const {result} = renderHook(() =>
    useMapPage({
      venues,
      webView: {current: {injectJavaScript} as never},
      carousel: {current: {snapToItem}},
    }),
  );
  const tap = (latlng: Position) =>
    result.current.receive(JSON.stringify({event: MAP_EVENT.MARKER_CLICKED, payload: {latlng}}));
  const sent = () => injectJavaScript.mock.calls.map(([script]) => /"func":"(\w+)"/.exec(script)?.[1]);

  result.current.receive(JSON.stringify({event: MAP_EVENT.MAP_READY}));
  result.current.focusVenue(0);
  expect(sent()).toEqual(['INITIALIZE_MAP']);
  result.current.receive(JSON.stringify({event: MAP_EVENT.MAP_INITIALIZED}));
  expect(sent()).toEqual(['INITIALIZE_MAP', 'ADD_MARKERS', 'MAP_FLY_TO']);

  tap(shared);
  expect(snapToItem).toHaveBeenLastCalledWith(1);
  result.current.focusVenue(2);
  tap(shared);
  expect(snapToItem).toHaveBeenCalledTimes(1);
});
