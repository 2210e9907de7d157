import {BackHandler, pressBack} from './backButton.web';

test('a press goes to the newest handler first and stops at the first that handles it', () => {
  const asked: string[] = [];
  const handler = (name: string, handles: boolean) => () => {
    asked.push(name);
    return handles;
  };
  const press = () => {
    asked.length = 0;
    return {isHandled: pressBack(), asked: [...asked]};
  };
  const oldest = handler('oldest', false);
  const first = BackHandler.addEventListener('hardwareBackPress', oldest);
  const middle = BackHandler.addEventListener('hardwareBackPress', handler('middle', true));
  const newest = BackHandler.addEventListener('hardwareBackPress', handler('newest', false));
  expect(press()).toEqual({isHandled: true, asked: ['newest', 'middle']});

  middle.remove();
  // A handler is held once: neither moved up nor asked twice, and one removal takes it out.
  BackHandler.addEventListener('hardwareBackPress', oldest);
  expect(press()).toEqual({isHandled: false, asked: ['newest', 'oldest']});

  first.remove();
  newest.remove();
  expect(press()).toEqual({isHandled: false, asked: []});
});
