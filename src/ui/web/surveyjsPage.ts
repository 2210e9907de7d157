// The page in which SurveyJS asks the user something. It isn't loaded from anywhere: the app writes it.
//   in:  the survey's definition, as a window message, once the page has loaded; answers given before
//        stand in window.givenAnswers by then
//   out: the answers by the questions' names as JSON text, each time the user has completed the survey
import {ColorName, ColorType, defaultColor, defaultSpacing, SpacingType} from '../theme/theme';

export interface SurveyjsLinks {
  jqueryLink: string;
  cssLink: string;
  surveyScriptLink: string;
  /** Registers question types of its own. */
  widgetsScriptLink?: string;
}

/** What the page posts in place of answers when SurveyJS could not be loaded. */
export const SURVEYJS_IS_MISSING = false;

const escapeAttribute = (text: string) => text.replace(/&/g, '&amp;').replace(/"/g, '&quot;');
const script = (link?: string) => (link ? `<script src="${escapeAttribute(link)}"></script>` : '');

/** A quiz stays open after it has been completed, with its answers: saving them may fail. */
export const getSurveyjsHostHTML = (links: SurveyjsLinks, isQuiz = false): string => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1.0, user-scalable=no">
<title>Survey</title>
${script(links.jqueryLink)}
<link rel="stylesheet" href="${escapeAttribute(links.cssLink)}">
${script(links.surveyScriptLink)}
${script(links.widgetsScriptLink)}
<style>${baseStyle}${isQuiz ? quizStyle : ''}</style>
</head>
<body>
<div id="surveyContainer"></div>
<script>
window.addEventListener('message', function (event) {
  if (!event.data) return;
  if (!window.Survey || !window.jQuery) return window.postMessage('${SURVEYJS_IS_MISSING}');
  if (window.registerAllCustomWidgets) window.registerAllCustomWidgets(Survey);
  Survey.StylesManager.applyTheme('defaultV2');
  var survey = new Survey.Model(event.data);
  survey.showCompletedPage = false;
  if (window.givenAnswers) survey.data = window.givenAnswers;
  ${isQuiz ? "survey.completeText = 'Submit';" : ''}
  jQuery('#surveyContainer').Survey({
    model: survey,
    onComplete: function (completed) {
      window.postMessage(JSON.stringify(completed.data));
      ${isQuiz ? 'completed.clear(false, true);' : ''}
    },
  });
});
</script>
</body>
</html>`;

// Wherever a script is written into a page, no text in it may end it.
const literalOf = (value: object) =>
  JSON.stringify(value)
    .replace(/</g, '\\u003c')
    .replace(/\u2028/g, '\\u2028')
    .replace(/\u2029/g, '\\u2029');

/** Runs in the page once it has loaded. What the page posts from then on goes to the app. */
export const handInSurvey = (definition: object, answers?: object): string => `
${answers ? `window.givenAnswers = ${literalOf(answers)};` : ''}
window.postMessage(${literalOf(definition)}, '*');
window.postMessage = function (text) { window.ReactNativeWebView.postMessage(text); };
true;`;

// The classes are those of SurveyJS's theme "defaultV2".
const baseStyle = `
:root { --unit: 8px; }
body { margin: 0; background: #f3f3f3; }
/* Else a small phone cuts the questions off. */
.sd-page, .sd-row > div { min-width: min(300px, 100%) !important; }
.sd-container-modern__title { text-align: left; padding: ${defaultSpacing(SpacingType.Medium)}px; }
.sd-header__text h3 {
  font-size: calc(2.33 * var(--unit)); line-height: calc(3.33 * var(--unit)); color: ${defaultColor(ColorType.Base, 2)};
}
.sd-question__title, .sd-question__title .sv-title-actions__title {
  display: flex; flex-flow: row nowrap !important; align-items: baseline; font-size: calc(2.17 * var(--unit)); }
.sd-question__title .sd-element__num {
  float: none; margin: 0 var(--unit) 0 0; padding: 0; width: auto;
  font-size: calc(2.33 * var(--unit)); color: ${ColorName.LinenDarkest};
}
.sd-question__required-text { display: none; }
.sd-question__title--required .sv-string-viewer::after { content: ' *'; color: red; white-space: pre; }
.sv-ranking-item__text, .sv-list__item-body { white-space: normal; overflow-wrap: anywhere; }
.sv-popup__body-footer { padding: calc(3 * var(--unit)) calc(5 * var(--unit)); }
/* A contrast theme would take the marks of what is chosen. */
@media (forced-colors: active) {
  .sd-item__decorator, .sd-boolean, .sd-imagepicker__check-decorator { forced-color-adjust: none; }
  .sd-boolean { background: #fff; }
  .sd-input { outline: 1px solid; }
}
`;

const quizStyle = `
.sd-imagepicker { display: grid; grid-template-columns: 1fr 1fr; gap: 16px; }
.sd-imagepicker__item {
  position: relative; margin: 0 !important; padding: 8px; text-align: center;
  border: 1px solid #dcdbd8; border-radius: 8px;
}
.sd-imagepicker__item--checked { border-color: #19b394; }
.sd-imagepicker__image-container { display: inline-block; }
.sd-imagepicker__image { width: 96px !important; height: 96px !important; background: none !important; }
.sd-imagepicker__check-decorator { width: 24px; height: 24px; padding: 4px; box-sizing: border-box; background: #19b394; }
.sd-imagepicker__check-icon { display: block; width: 16px; height: 16px; fill: white !important; }
.sd-imagepicker__text { display: block; white-space: normal; text-align: center; }
.sd-navigation__complete-btn { background: ${defaultColor(ColorType.Primary, 0)} !important; color: white !important; }
`;
