import {render, screen} from '@testing-library/react-native';
import React from 'react';
import {Html} from './Html';

const textsOf = (html: string) => {
  render(<Html html={html} onLinkPress={() => undefined} />);
  return screen.getAllByText(/\S/).map(({props}) => [props.children].flat(3).join('').trim());
};

test.each([
  [
    'clauses whose text is a paragraph of its own',
    '<ol> <li><p>Free</p></li> <li>Yours</li></ol>',
    ['1.', 'Free', '2.', 'Yours'],
  ],
  [
    'numbers that go on',
    '<ol start="4"><li>A</li><li value="9">B</li><li>C</li></ol>',
    ['4.', 'A', '9.', 'B', '10.', 'C'],
  ],
  [
    'clauses within clauses',
    '<ol><li>A<ol type="a"><li>B</li></ol><ol type="I" start="4"><li>C</li></ol></li></ol>',
    ['1.', 'A', 'a.', 'B', 'IV.', 'C'],
  ],
  [
    'raised and lowered texts',
    '<p>10 m<sup>2</sup>, the 4<sup>th</sup>, CO<sub>2</sub></p>',
    ['10 m², the 4ᵗʰ, CO₂'],
  ],
  [
    'tables',
    '<table><thead><tr><th>Steps</th><th>Coins</th></tr></thead><tr><td colspan="2">None</td></tr></table>',
    ['Steps', 'Coins', 'None'],
  ],
])('%s', (_, html, texts) => expect(textsOf(html)).toEqual(texts));
