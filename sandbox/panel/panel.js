// Draws the sandbox's state and sends back what is pressed. A part is drawn anew only when its data has
// changed, so that the keyboard stays where it is.
const routes = [
  'home?from=link',
  'messages?from=link',
  'message-detail?messageId=1',
  'gaq-declaration?from=link',
  'activity-history?initialSelectedTab=steps',
  'pair-fitness-tracker?from=link',
  'tracking-mode-selection?from=link',
  'my-wallet?defaultSelectedTab=wallet',
  'zc-transaction-history?initialTab=earned',
  'event-details?eventId=7&sessionId=9',
  'survey?id=1',
  'series?seriesId=ten-calm-days',
  'challenge-progress-screen?challengeId=1',
  'challenge-progress-history?challengeId=1',
  'pdr-scan-history?challengeId=1',
  'PdrPartnerOutletsScreen?challengeId=1',
  'not-a-known-path?x=1',
];

const $ = id => document.getElementById(id);
let state;

function element(name, properties = {}, ...children) {
  const made = Object.assign(document.createElement(name), properties);
  made.append(...children);
  return made;
}
const item = (...children) => element('li', {}, ...children);
const none = text => item(element('span', {className: 'soft', textContent: text}));

const drawn = {};
function draw(id, data, render) {
  const text = JSON.stringify(data);
  if (drawn[id] === text) return;
  drawn[id] = text;
  $(id).replaceChildren(...render());
}

const act = async action => {
  const answer = await fetch('panel/action', {method: 'POST', body: JSON.stringify(action)});
  drawAll(await answer.json());
};
const tell = message => act({do: 'tell', message});
/** Opens the app as somebody, at a screen with its parameters when one is asked for. */
function logInAs(person) {
  const [open, query] = $('open').value.split('?');
  const fields = new URLSearchParams({
    person,
    ...(open && {open}),
    ...Object.fromEntries(new URLSearchParams(query)),
  });
  openApp(`/sandbox/log-in?${fields}`);
}
const openApp = address => {
  $('phone').src = new URL(address, state.appUrl).href;
};

function personRow({id, userName, nric, mobileNumber, code, note, hasAccount, state: accountState}) {
  const cells = [userName, nric, mobileNumber, code, note].map(text => element('td', {textContent: text}));
  const logIn = element('button', {
    textContent: 'Log in',
    ariaLabel: `Log in as ${userName}`,
    onclick: () => logInAs(id),
  });
  const mayLogIn = hasAccount && accountState === 'active';
  return element('tr', {}, ...cells, element('td', {}, ...(mayLogIn ? [logIn] : [])));
}

function switches(values, flip) {
  const wanted = $('find').value.toLowerCase();
  return Object.entries(values)
    .filter(([name]) => name.toLowerCase().includes(wanted))
    .map(([name, isOn]) => {
      const box = element('input', {type: 'checkbox', checked: isOn});
      box.onchange = () => flip(name, box.checked);
      return element('label', {className: 'check'}, box, name);
    });
}

function drawSwitches() {
  const build = Object.fromEntries(
    Object.entries(state.buildConfig).map(([name, text]) => [name, text === 'true']),
  );
  draw('toggles', [state.toggles, $('find').value], () =>
    switches(state.toggles, (key, isOn) => act({do: 'toggle', key, isOn})),
  );
  draw('build', [build, $('find').value], () =>
    switches(build, (key, isOn) => act({do: 'build', key, value: String(isOn)})),
  );
}

function reportRow({kind, archive, ...details}) {
  const log = element('a', {textContent: 'Download it', href: archive, download: 'tavrin-log.zip'});
  return item(
    element('b', {textContent: kind}),
    ' ',
    archive?.startsWith('data:') ? log : JSON.stringify(details),
  );
}

function drawReports() {
  const kinds = ['everything', ...new Set(state.reports.map(report => report.kind))];
  const chosen = $('reportKind').value || 'everything';
  draw('reportKind', kinds, () =>
    kinds.map(kind => element('option', {textContent: kind, selected: kind === chosen})),
  );
  const shown = state.reports.filter(({kind}) => chosen === 'everything' || kind === chosen);
  draw('reports', shown, () => (shown.length ? shown.map(reportRow) : [none('None yet.')]));
}

/** The parts of the areas: each is HTML whose forms go back to their area. */
function drawParts() {
  draw(
    'parts',
    state.parts.map(({title}) => title),
    () => state.parts.map(({title}) => partOf(title)),
  );
  for (const [index, {html}] of state.parts.entries()) {
    const body = $('parts').children[index].lastChild;
    if (body.shown !== html) Object.assign(body, {shown: html, innerHTML: html});
  }
}
function partOf(title) {
  const body = element('div', {
    onsubmit: event => act({do: 'part', title, fields: fieldsOf(event)}),
  });
  return element('section', {}, element('h2', {textContent: title}), body);
}

const clock = new Intl.DateTimeFormat('en-SG', {
  timeZone: 'Asia/Singapore',
  weekday: 'short',
  day: 'numeric',
  month: 'short',
  year: 'numeric',
  hour: 'numeric',
  minute: '2-digit',
});

function drawAll(newState) {
  const isFirst = !state;
  state = newState;
  if (isFirst) {
    openApp('/');
    $('gallery').href = new URL('/?gallery', state.appUrl);
  }
  $('clock').textContent = clock.format(state.now);
  $('realTime').hidden = !state.isClockMoved;
  drawParts();
  $('network').checked = state.isOnline;
  draw('people', state.people, () => state.people.map(personRow));
  draw('messages', state.textMessages, () =>
    state.textMessages.length
      ? state.textMessages.map(({mobileNumber, text}) =>
          item(element('b', {textContent: mobileNumber}), ` ${text}`),
        )
      : [none('None yet. One-time codes arrive here.')],
  );
  draw('faults', state.faults, () => [
    ...state.faults.map(({kind, path, times, body}) =>
      item(
        [kind, body?.code, path ?? 'any path', times ? `${times} more` : 'until cleared']
          .filter(Boolean)
          .join(', '),
      ),
    ),
    ...(state.faults.length
      ? [item(element('button', {textContent: 'Clear all', onclick: () => act({do: 'clear faults'})}))]
      : []),
  ]);
  draw('scenario', [state.scenarios, state.scenario], () =>
    state.scenarios.map(name => element('option', {textContent: name, selected: name === state.scenario})),
  );
  draw('screens', state.screens, () => state.screens.map(value => element('option', {value})));
  draw('codes', state.refusalCodes, () =>
    Object.entries(state.refusalCodes).map(([name, code]) => element('option', {value: code, label: name})),
  );
  drawSwitches();
  drawReports();
}

const fieldsOf = event => {
  event.preventDefault();
  return Object.fromEntries(new FormData(event.target, event.submitter));
};

$('send').onsubmit = async event => {
  const {kind, route, text, appState} = fieldsOf(event);
  const [path, query = ''] = route.split('?');
  const payload =
    kind === 'remote_notification'
      ? {title: 'Tavrin', body: text, alert: text, route, appState}
      : {path, query, message_key: kind};
  if (kind === 'remote_notification') await act({do: 'message', text});
  if (appState === 'onLaunch') openApp(`/?launch=${encodeURIComponent(JSON.stringify(payload))}`);
  else tell({event: kind, payload: JSON.stringify(payload)});
};
$('send').oninput = () => {
  const isPush = $('send').kind.value === 'remote_notification';
  for (const part of $('send').querySelectorAll('.push-only')) part.hidden = !isPush;
};

$('fail').onsubmit = event => {
  const {kind, path, code, message, times} = fieldsOf(event);
  const body = kind === 'refusal' ? {...(code && {code}), message} : undefined;
  act({do: 'fault', fault: {kind, path: path || undefined, times: Number(times) || undefined, body}});
};
$('fail').oninput = () => {
  $('refusal').hidden = $('fail').kind.value !== 'refusal';
};

$('restart').onsubmit = event => act({do: 'restart', scenario: fieldsOf(event).scenario});
$('endLogins').onclick = () => act({do: 'end logins'});
$('screen').onsubmit = event => event.preventDefault();
$('moveClock').onclick = ({target}) => {
  if (target.value !== undefined) act({do: 'clock', hours: Number(target.value) || undefined});
};
$('network').onchange = () => act({do: 'network', isOn: $('network').checked});
$('reload').onclick = () => openApp('/');
$('log').onclick = () => tell({event: 'log'});
$('forget').onclick = () => tell({event: 'forget'});
$('find').oninput = drawSwitches;
$('reportKind').onchange = drawReports;
$('routes').append(...routes.map(value => element('option', {value})));

const ROOM_BELOW = 100;
const fitPhone = () => {
  const scale = Math.min(1, (innerHeight - ROOM_BELOW) / 864);
  document.querySelector('.phone').style.setProperty('--scale', Math.max(0.5, scale));
};
addEventListener('resize', fitPhone);
fitPhone();

const refresh = async () => drawAll(await (await fetch('panel/state')).json());
await refresh();
// A sandbox that is starting anew answers again in a moment.
setInterval(() => refresh().catch(() => undefined), 1500);
