// What a start and a step of navigation cost on a phone: counts, which are the same each time, and script time.
//   node --import tsx phones/light.bench.ts               prints one line of JSON, measure -> value
//   node --import tsx phones/light.bench.ts MyWallet      what one step draws, and where its time goes
import {readFileSync} from 'node:fs';
import {Session, type Profiler} from 'node:inspector/promises';
import {startSandbox} from '../sandbox/serve/start';
import {bundleFor} from './bundle';
import {turn} from './engine/clock';
import {Runtime} from './engine/runtime';
import {Tree} from './engine/tree';
import {openPhone, type OpenPhone} from './openPhone';
import type {TreeNode} from './types';

const HOME = 'HomeScreen';
/** The route, and where people come from. */
const STEPS: [string, string][] = [
  ['AboutScreen', HOME],
  ['Settings', HOME],
  ['Messages', HOME],
  ['MyWallet', HOME],
  ['Explore', HOME],
  ['Profile', HOME],
  [HOME, 'Profile'],
];
const PHONES = 3;
const TIMES = 3;
const SAMPLE_US = 100;

const [onlyStep] = process.argv.slice(2);
const sandbox = await startSandbox({});
const bundle = await bundleFor('android');
const open = (person?: string) => openPhone({platform: 'android', sandbox, person});

/** As a press does it: React draws at once what people wait for. */
function navigate(phone: OpenPhone, route: string): void {
  const {tree, runtime} = phone['engine'];
  const service = phone.moduleWith<{navigate(route: string): void}>('NavigationService');
  const {unstable_DiscreteEventPriority: urgent, unstable_DefaultEventPriority: usual} = tree.builder();
  tree['priority'] = urgent;
  runtime.run(() => service.navigate(route));
  tree['priority'] = usual;
}

// What is drawn

/** As much of React's own record as is read here. */
interface Fiber {
  tag: number;
  type: unknown;
  flags: number;
  alternate: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
}
/** Functions, classes, `forwardRef`, `memo`. */
const COMPONENTS = new Set([0, 1, 11, 14, 15]);
const HAS_RUN = 1;

class Drawing {
  commits = 0;
  /** New, or with other props. */
  views = 0;
  /** How often each has run. */
  components = new Map<string, number>();
  /** Modules that had run when a text was first drawn. */
  modulesAt = new Map<string, number>();

  get componentsRun(): number {
    return [...this.components.values()].reduce((sum, runs) => sum + runs, 0);
  }

  addComponents(first: Fiber | null): void {
    for (let fiber = first; fiber; fiber = fiber.sibling) {
      const name = nameOf(fiber.type);
      if (COMPONENTS.has(fiber.tag) && fiber.flags & HAS_RUN)
        this.components.set(name, (this.components.get(name) ?? 0) + 1);
      // The same children stand on where nothing below was drawn.
      if (fiber.child !== fiber.alternate?.child) this.addComponents(fiber.child);
    }
  }

  addViews(
    nodes: readonly TreeNode[],
    earlier: (tag: number) => TreeNode | undefined,
    modules: number,
  ): void {
    for (const node of nodes) {
      const before = earlier(node.tag);
      if (before === node) continue;
      if (before?.props !== node.props) this.views++;
      const {text} = node.props;
      if (text && !this.modulesAt.has(text)) this.modulesAt.set(text, modules);
      this.addViews(node.children, earlier, modules);
    }
  }
}

function nameOf(type: unknown): string {
  const {displayName, name, render, type: inner} = Object(type);
  return displayName || name || ((render ?? inner) ? nameOf(render ?? inner) : '(nameless)');
}

let drawing = new Drawing();

/** Phones opened from now on tell what they draw. That costs time, so none is measured on them. */
function watchDrawing(): void {
  const {start} = Runtime.prototype;
  const tree = Tree.prototype as unknown as {show(root: number, children: TreeNode[]): void};
  const {show} = tree;
  let runtime: Runtime | undefined;
  Runtime.prototype.start = function (script) {
    // eslint-disable-next-line @typescript-eslint/no-this-alias
    runtime = this;
    // React reports to whatever stands here when it starts, in finished apps too.
    this.global.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberUnmount: () => undefined,
      onCommitFiberRoot: (_: number, root: {current: Fiber}) => drawing.addComponents(root.current),
    };
    start.call(this, script);
  };
  tree.show = function (this: Tree, root, children) {
    drawing.commits++;
    drawing.addViews(children, tag => this.find(tag), runtime?.modulesRun() ?? 0);
    show.call(this, root, children);
  };
}

async function drawingOf(phone: OpenPhone, [route, from]: [string, string]): Promise<Drawing> {
  await phone.go(from);
  drawing = new Drawing();
  navigate(phone, route);
  await phone.rest();
  return drawing;
}

// What it costs

interface Time {
  /** Until the page's first picture, in milliseconds. */
  atOnce: number;
  /** Until the phone rests. */
  all: number;
  /** By function and line of the bundle. */
  places: Map<string, number>;
}

const inspector = new Session();
inspector.connect();
await inspector.post('Profiler.enable');
await inspector.post('Profiler.setSamplingInterval', {interval: SAMPLE_US});

async function timeOf(phone: OpenPhone, [route, from]: [string, string]): Promise<Time> {
  await phone.go(from);
  await inspector.post('Profiler.start');
  navigate(phone, route);
  await turn();
  const stood = Number(process.hrtime.bigint() / 1000n);
  await phone.rest();
  return scriptTime((await inspector.post('Profiler.stop')).profile, stood);
}

/** The app's own part: not the layout, the sandbox, and what else shares this process. */
function scriptTime(
  {nodes, samples = [], timeDeltas = [], startTime}: Profiler.Profile,
  stood: number,
): Time {
  const byId = new Map(nodes.map(node => [node.id, node]));
  const places = new Map<number, string | undefined>();
  const assign = (id: number, around = '') => {
    const {callFrame, children = []} = byId.get(id)!;
    const {url, functionName, lineNumber} = callFrame;
    // What the engine itself does, it does for its caller.
    const place = !url ? around : url.endsWith(bundle) ? `${functionName}:${lineNumber + 1}` : '';
    places.set(id, functionName === '(garbage collector)' ? undefined : place);
    for (const child of children) assign(child, place);
  };
  assign(nodes[0]!.id);

  const time: Time = {atOnce: 0, all: 0, places: new Map()};
  let [at, last] = [startTime, ''];
  samples.forEach((id, i) => {
    at += timeDeltas[i] ?? 0;
    // Memory is tidied up for whoever has just used it.
    last = places.get(id) ?? last;
    if (!last) return;
    const ms = (timeDeltas[i + 1] ?? 0) / 1000;
    time.all += ms;
    if (at < stood) time.atOnce += ms;
    time.places.set(last, (time.places.get(last) ?? 0) + ms);
  });
  return time;
}

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;
const inWords = (times: Time[]) =>
  `${median(times.map(({atOnce}) => atOnce)).toFixed(0)} / ${median(times.map(({all}) => all)).toFixed(0)}`;

async function timesOf(steps: [string, string][]) {
  const times = steps.map(() => ({first: [] as Time[], later: [] as Time[]}));
  for (let i = 0; i < PHONES; i++) {
    const phone = await open('amara');
    for (const [index, step] of steps.entries()) {
      times[index]!.first.push(await timeOf(phone, step));
      for (let time = 1; time < TIMES; time++) times[index]!.later.push(await timeOf(phone, step));
    }
    phone.end();
  }
  return times;
}

// The report

const top = (counts: Map<string, number>) => [...counts].sort(([, a], [, b]) => b - a).slice(0, 30);

async function explain(step: [string, string]): Promise<void> {
  const [times] = await timesOf([step]);
  const {first, later} = times!;
  console.log(
    `Script until the page stands / until rest, ms: ${inWords(later)}, the first time ${inWords(first)}`,
  );
  const places = new Map<string, number>();
  for (const time of later)
    for (const [place, ms] of time.places) places.set(place, (places.get(place) ?? 0) + ms / later.length);
  for (const [place, ms] of top(places)) console.log(ms.toFixed(2).padStart(8), place);

  watchDrawing();
  const phone = await open('amara');
  await drawingOf(phone, step);
  const {commits, views, components, componentsRun} = await drawingOf(phone, step);
  console.log(`\nThe second time: ${commits} commits, ${views} views, ${componentsRun} components run:`);
  for (const [name, runs] of top(components)) console.log(String(runs).padStart(8), name);
}

async function report(): Promise<void> {
  const measures: Record<string, number | string> = {};
  const times = await timesOf(STEPS);

  watchDrawing();
  const all = readFileSync(bundle, 'utf8').match(/^__d\(/gm)?.length;
  for (const [page, person, text] of [
    ['the welcome page', undefined, 'Log in'],
    ['home', 'amara', 'QUICK LINKS'],
  ] as const) {
    drawing = new Drawing();
    const phone = await open(person);
    measures[`modules run until ${page} stands / rests, of ${all}`] =
      `${drawing.modulesAt.get(text)} / ${phone.modulesRun()}`;
    if (person) {
      measures['views laid out on home'] = phone.paint.length;
      for (const step of STEPS) {
        await drawingOf(phone, step);
        const {commits, views, componentsRun} = await drawingOf(phone, step);
        measures[`step to ${step[0]}: commits / views changed / components run`] =
          `${commits} / ${views} / ${componentsRun}`;
      }
    }
    phone.end();
  }
  STEPS.forEach(([route], i) => {
    const {first, later} = times[i]!;
    measures[`step to ${route}: script until it stands / rests, ms`] = inWords(later);
    measures[`step to ${route}: the same, the first time`] = inWords(first);
  });
  console.log(JSON.stringify(measures));
}

await (onlyStep ? explain(STEPS.find(([route]) => route === onlyStep) ?? [onlyStep, HOME]) : report());
process.exit(0);
