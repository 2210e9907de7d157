import {getSurveyjsHostHTML, handInSurvey} from './surveyjsPage';

test('no text of a survey ends the script that hands it in, and all of it arrives', () => {
  const definition = {title: '</script><script>alert(1)</script>\u2028', pages: []};
  const handIn = handInSurvey(definition);
  expect(handIn).not.toMatch(/<\/?script/i);

  const takesDefinition = jest.fn();
  const page = {postMessage: takesDefinition, ReactNativeWebView: {postMessage: jest.fn()}};
  new Function('window', handIn)(page);
  expect(takesDefinition).toHaveBeenCalledWith(definition, '*');
  page.postMessage('{"a":1}');
  expect(page.ReactNativeWebView.postMessage).toHaveBeenCalledWith('{"a":1}');
});

test('an address from outside stays an address; only quizzes stay open', () => {
  const links = {jqueryLink: 'https://a.example/"><b>', cssLink: '', surveyScriptLink: ''};
  expect(getSurveyjsHostHTML(links)).toContain('src="https://a.example/&quot;><b>"');
  expect(getSurveyjsHostHTML(links)).not.toContain('completed.clear');
  expect(getSurveyjsHostHTML(links, true)).toContain('completed.clear');
});
