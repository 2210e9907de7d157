/*
 * Plays whole series through in a sandbox world whose clock moves when a test tells it to. start
 * logs Noel in and hands out wait and inList. Each test then registers for a series, reads the
 * task of the day with today and submits it with doTask. The world keeps the progress between
 * these calls, so their order matters: a task has to be read on its own day, before wait moves on
 * to the next.
 */
import {programmesApi, statusOf} from '../../../src/challenges/programmes/programme';
import {quizApi} from '../../../src/series/quiz/quizApi';
import {seriesApi, type SeriesTaskOfTheDay} from '../../../src/series/seriesApi';
import {TaskStatus, TaskType} from '../../../src/series/vocabulary';
import {workoutApi, workoutDetailsOf} from '../../../src/series/workout/workoutApi';
import {logIn} from '../../../src/testing/logIn';
import {DAY_MS, shownDay} from '../../state/calendar';
import {declare} from '../../state/declarations';
import {transactionsOf} from '../../state/purse';
import {createWorld} from '../../state/world';
import {allSeries} from './catalogue';

/** Noel's phone, late on an evening in Singapore. */
async function start() {
  // The base clock returns one fixed instant, so a test takes no sandbox time until wait adds
  // some.
  const world = createWorld('demo', {now: () => Date.parse('2026-12-24T23:30:00+08:00')});
  const owner = await logIn('noel', world);
  declare(owner, 'fit');
  // Waits add up, and as whole days they keep the hour at 23:30.
  const wait = (days: number) => (world.ahead += days * DAY_MS);
  // Fetches the list afresh on each call, so the state matches the moved clock; undefined means
  // the programme is no longer listed.
  const inList = async (id: string) =>
    (await programmesApi.fetchAllProgrammes({includeNotRecommended: 'true'})).data.find(
      programme => programme.id === id,
    );
  return {...owner, owner, wait, inList};
}

async function today(seriesId: string) {
  const {data} = await seriesApi.getSeriesDashboard(seriesId);
  return {...data, task: data.taskOfTheDay as SeriesTaskOfTheDay};
}

/** Answers a quiz right, and does a workout. */
async function doTask({id, sourceTaskId, sourceTaskType}: SeriesTaskOfTheDay) {
  // A workout has no definition to fetch, so it ends up with no questions and an empty response.
  const definition =
    sourceTaskType === TaskType.QUIZ ? (await quizApi.getQuiz(sourceTaskId)).data.definition : {};
  const questions = (definition.pages ?? []).flatMap(({elements = []}) => elements);
  const sourceTaskUserResponse = Object.fromEntries(
    questions.map(({name, correctAnswer}) => [name, correctAnswer]),
  );
  const response = {sourceTaskId, taskType: sourceTaskType, sourceTaskUserResponse};
  return (await seriesApi.submitTaskResponse({taskId: id, response})).data;
}

test.each(allSeries.filter(({lastStartDay}) => lastStartDay > 0).map(({id}) => id))(
  '%s runs as its page promises, with another task each day, until its last one has passed',
  async id => {
    const {owner, world, wait, inList} = await start();
    await seriesApi.register(id);
    const {durationDays, seriesStartDate, seriesEndDate = ''} = (await seriesApi.fetchSeriesDetails(id)).data;
    // Rounds up to whole days: a start 24.5 hours ahead is 1.02 days, so it waits 2 and lands 23.5
    // hours into the first day. The max keeps the clock from running backwards when the series has
    // already begun.
    wait(Math.max(0, Math.ceil((Date.parse(seriesStartDate) - world.now()) / DAY_MS)));
    expect(shownDay(world.now())).toBe(shownDay(Date.parse(seriesStartDate)));

    const names = new Set<string>();
    let shown = 0;
    for (let day = 0; day < durationDays; day++) {
      // No wait before the first task, so the loop ends on the last day itself and not on the day
      // after.
      if (day) wait(1);
      const {task, userProgress} = await today(id);
      expect(userProgress).toMatchObject({finishedTasks: day, endDate: seriesEndDate});
      expect(task.taskStatus).toBe(TaskStatus.YET_TO_START);
      names.add(task.sourceTaskName);
      shown += (await doTask(task)).zestCoins ?? 0;
      // Sends the same task again without adding to shown; the check on paid below fails if this
      // earns coins twice.
      await doTask(task);
      expect((await today(id)).task.taskStatus).toBe(TaskStatus.COMPLETED);
    }
    expect(names.size).toBe(durationDays);
    const paid = transactionsOf(owner).filter(({reason}) => reason.endsWith('task of the day'));
    expect(paid.map(({zestCoins}) => zestCoins)).toEqual(Array(durationDays).fill(20));
    expect(shown).toBe(20 * durationDays);
    expect(shownDay(world.now())).toBe(shownDay(Date.parse(seriesEndDate)));
    expect(statusOf((await inList(id))!, 'AllProgrammes', world.now())).toBe('JOINED');

    wait(1);
    expect(statusOf((await inList(id))!, 'AllProgrammes', world.now())).toBe('ENDED');
    // The ended series stays listed for a while; 21 days after its last day it must be gone.
    wait(20);
    expect(await inList(id)).toBeUndefined();
  },
);

test('who missed days reads that the series has ended, and finds no task open', async () => {
  const {wait, inList} = await start();
  await seriesApi.register('ten-calm-days');
  const {task} = await today('ten-calm-days');
  // The task was read on the first day and is sent ten days later, when its day is long past.
  wait(10);
  expect(await inList('ten-calm-days')).toMatchObject({hasRegistered: true, programmeState: 'ENDED'});
  await expect(doTask(task)).rejects.toMatchObject({error: {message: 'This task is no longer open'}});
});

test('the next workout follows what people say of the one before', async () => {
  const {wait} = await start();
  await seriesApi.register('strong-at-home');
  const options = (await seriesApi.getFeedbackOptions()).data;
  const lengths: number[] = [];
  for (const answer of ['Too hard', 'Too easy', 'Too easy', 'Just right']) {
    const {task} = await today('strong-at-home');
    const {data} = await workoutApi.fetchIntensityLevelDetails(task.sourceTaskId);
    lengths.push(workoutDetailsOf(data).steps.length);
    await doTask(task);
    const {id} = options.find(({label}) => label === answer)!;
    await seriesApi.submitFeedback({taskId: task.id, feedbackOptionId: id});
    wait(1);
  }
  // Each length shows the answer given before it: 3 at first, 2 after 'Too hard', then 3 and 6
  // after 'Too easy' twice. Nothing is measured after 'Just right'.
  expect(lengths).toEqual([3, 2, 3, 6]);
});
