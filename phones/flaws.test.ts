// What counts as a flaw, on small pages of its own: the app's pages have none, and so could not show it.
import assert from 'node:assert/strict';
import {test} from 'node:test';
import {flawsOf} from './flaws';
import {layOut} from './layout/layOut';
import type {Device, Platform, Props, TreeNode} from './types';

/**
 * Glass finds boxes by their node's tag, so no two views may share one. Counting begins at 1,
 * which leaves 0 to the root of the layout.
 */
let tags = 0;
const view = (props: Props = {}, ...children: TreeNode[]): TreeNode => draw('RCTView', props, children);
const draw = (viewName: string, props: Props, children: TreeNode[]): TreeNode => ({
  tag: ++tags,
  viewName,
  props,
  handle: undefined,
  children,
});
const raw = (words: string) => draw('RCTRawText', {text: words}, []);
/**
 * The words stand in a raw child, as layOut expects of a text; directly in a plain view they would
 * be reported as stray.
 */
const text = (words: string, props: Props = {}) => draw('RCTText', {fontSize: 20, ...props}, [raw(words)]);
const button = (words: string, props: Props = {}) =>
  view({onClick: true, accessible: true, height: 48, ...props}, text(words));

/**
 * Paddings of 50 keep the content clear of the bars, whose largest insets are 47 at the top and 48
 * at the bottom. A button that should lie under a bar is therefore drawn without a page.
 */
const page = (...children: TreeNode[]) => view({flex: 1, paddingTop: 50, paddingBottom: 50}, ...children);
const whole = {position: 'absolute', left: 0, right: 0, top: 0, bottom: 0};
const scroller = (...children: TreeNode[]) =>
  draw('RCTScrollView', {flex: 1, overflow: 'scroll'}, [view({collapsable: false}, ...children)]);
/**
 * Its position, sides and zIndex make it a sheet's layer to flawsOf. Because it fills the window,
 * controls behind it are excused; with `display: 'none'` it plays a sheet that is still closed.
 */
const backdrop = (props: Props = {}) => view({...whole, zIndex: 1000, backgroundColor: 0x80000000, ...props});
/**
 * Its role has it checked as an overlay. With 400 of 844 points it doesn't fill the window, so
 * what lies behind is excused by the backdrop alone.
 */
const sheet = (...children: TreeNode[]) =>
  view(
    {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      height: 400,
      zIndex: 1010,
      role: 'dialog',
      overflow: 'hidden',
    },
    ...children,
  );
const screen = (viewName: string, ...children: TreeNode[]) =>
  draw(viewName, {...whole, activityState: 2}, children);

function flawsOn(platform: Platform, ...children: TreeNode[]): string[] {
  const insets = platform === 'android' ? {top: 24, bottom: 48} : {top: 47, bottom: 34};
  // The cast is needed because only some fields of a device are given. A check that reads another
  // one gets undefined, and the types won't warn of it.
  const device = {
    platform,
    window: {width: 390, height: 844},
    insets: {...insets, left: 0, right: 0},
    fontScale: 1,
    fonts: new Map([[APP_FONT, '']]),
  } as unknown as Device;
  const {boxes, strayTexts} = layOut({device, children: [view({flex: 1}, ...children)]});
  return flawsOf({paint: boxes, strayTexts, device});
}

const APP_FONT = 'Figtree';
/**
 * At a width of 100, its 34 letters would have less than 3 points each, so at size 20 it can't
 * stay whole. It is short enough not to be cut in a message, which quotes up to 60 letters.
 */
const LONG = 'Donaudampfschifffahrtsgesellschaft';

/**
 * The expected numbers follow from the sizes: 380 + 60 runs 50 over a width of 390, two lines of
 * 24 need 48, and a frame of 830 at the bottom of 844 begins at 14, above Android's inset of 24.
 */
const flawed: Record<string, [Platform, TreeNode[], string]> = {
  'a text outside of a text': ['android', [page(raw('Lost'))], 'text outside of a text: Lost'],
  'a text without room': [
    'ios',
    [page(view({flexDirection: 'row'}, view({width: 300}), view({width: 2}, text('Why?'))))],
    '“Why?” has no room at all',
  ],
  'a word that breaks': [
    'ios',
    [page(view({width: 100}, text(LONG)))],
    `“${LONG}” has a word that breaks inside`,
  ],
  'a text that is cut off': [
    'android',
    [page(text('One line and another', {width: 120, height: 24, lineHeight: 24}))],
    '“One line and another” needs a height of 48 and has 24',
  ],
  'a text beside the screen': [
    'android',
    [page(view({flexDirection: 'row'}, view({width: 380}), text('Steps', {width: 60})))],
    '“Steps” runs out of the screen by 50',
  ],
  'a button under the buttons of the system': [
    'android',
    [view({flex: 1, justifyContent: 'flex-end'}, button('Next'))],
    '“Next” lies under the system’s bars',
  ],
  'a button under the clock': ['ios', [button('Back')], '“Back” lies under the system’s bars'],
  'a button under something else': [
    'ios',
    [
      page(
        button('Pay'),
        view({position: 'absolute', top: 40, height: 80, width: 300, backgroundColor: -1}, text('Sale')),
      ),
    ],
    '“Pay” lies under “Sale”',
  ],
  'a part of the page that Android lifts over an open sheet': [
    'android',
    [page(view({elevation: 1, height: 600}, text('Bar'))), backdrop(), sheet(button('Close'))],
    '“Bar” lies over the sheets of its page',
  ],
  'the same before the sheet opens': [
    'android',
    [page(view({elevation: 1}, text('Bar'))), backdrop({display: 'none'})],
    '“Bar” lies over the sheets of its page',
  ],
  'a video over another': [
    'android',
    ['one', 'another'].map(() => draw('SurfaceVideoView', {...whole}, [])),
    'of two videos, the lower one may hide the other',
  ],
  'a bold text in a font of the app': [
    'android',
    [page(text('1,250', {fontFamily: APP_FONT, fontWeight: '800'}))],
    '“1,250” is bold or slanted, and so loses its font',
  ],
  'a sheet that will be higher than the page': [
    'android',
    [
      page(),
      view({...whole, top: undefined, height: 830, zIndex: 1010, display: 'none', pointerEvents: 'box-none'}),
    ],
    'the highest sheets of this page begin under the system’s bar',
  ],
  'an iPhone’s modal that stays over the next screen': [
    'ios',
    [
      draw('RNSScreenStack', {flex: 1}, [
        screen(
          'RNSScreen',
          draw('RNSScreenStack', {flex: 1}, [screen('RNSModalScreen', page(text('Scan')))]),
        ),
        screen('RNSScreen', page(text('Result'))),
      ]),
    ],
    '“Scan” stays in front of what was opened after it',
  ],
  'a sheet under an iPhone’s modal': [
    'ios',
    [
      draw('RNSScreenStack', {flex: 1}, [screen('RNSModalScreen', page(text('Scan')))]),
      backdrop(),
      sheet(text('Camera')),
    ],
    '“Camera” is covered by “Scan”',
  ],
};
// Other flaws may turn up beside the expected one. If that one is missing, the message lists what
// was found instead.
for (const [name, [platform, children, flaw]] of Object.entries(flawed))
  test(`a flaw: ${name}`, () =>
    assert.ok(flawsOn(platform, ...children).includes(flaw), flawsOn(platform, ...children).join('\n')));

/**
 * Each comes close to a flaw. The first “Last”, for example, has its middle at 50 + 650 + 24 =
 * 724, under a bar from 714 to 794. Its content is 798 high in a scroller of 744, so it can rise
 * by 54, to 670, where it is free.
 */
const sound: Record<string, TreeNode[]> = {
  'a page behind its open sheet': [page(button('Behind')), backdrop(), sheet(button('Close'))],
  'a button that comes free when the page is scrolled': [
    page(scroller(view({height: 650}), button('Last'), view({height: 100}))),
    view(
      {position: 'absolute', bottom: 50, left: 0, right: 0, height: 80, backgroundColor: -1},
      text('Total'),
    ),
  ],
  'a button that only the outer of two pages scrolls free': [
    view({height: 50}),
    scroller(
      view({height: 755}),
      draw('RCTScrollView', {overflow: 'scroll'}, [view({}, button('Last'))]),
      view({height: 60}),
    ),
  ],
  'a row that is swiped': [
    page(
      draw('RCTScrollView', {overflow: 'scroll', flexDirection: 'row'}, [
        view({flexDirection: 'row', width: 900}, text('Monday', {marginLeft: 370})),
      ]),
    ),
  ],
  'a text that may lose its end': [page(text('One line and another', {width: 120, numberOfLines: 1}))],
};
// Here the list must be empty, not just lack one message, so a check that has become too strict
// fails on either platform.
for (const [name, children] of Object.entries(sound))
  for (const platform of ['android', 'ios'] as const)
    test(`no flaw on ${platform}: ${name}`, () => assert.deepEqual(flawsOn(platform, ...children), []));
