import {useAppState} from '../../core/appState';
import {Navigation} from '../../core/routeNames';
import {useNewest} from '../../core/useNewest';
import {runSequentialJobs, type AfterLaunchJob, type Trigger} from './consentJobs';

/** For home, whose sheets these are. */
export function useJobSchedulerEffect() {
  const screen = useNewest({name: useAppState('currentScreenName')});
  return (jobs: readonly AfterLaunchJob[] | undefined, trigger?: Trigger) =>
    runSequentialJobs(jobs, () => screen.current.name === Navigation.HomeScreen, trigger);
}
