// The one-shot requests to load home data again. Any area may raise one; its only reader lowers it.
// Callers outside screens may have no app state at hand; then nothing happens.
import type {AppStateSetters} from './appState';
import {DashboardArcPromptRefreshStatus, DashboardRefreshStatus} from './sharedTypes';

type AppState = Partial<AppStateSetters> | undefined;

/** Read by home. */
export const refreshDashboard = (appState: AppState): void =>
  appState?.setRefreshDashboardToggle?.(DashboardRefreshStatus.REFRESH);

export const resetRefreshDashboardToggle = (appState: AppState): void =>
  appState?.setRefreshDashboardToggle?.(DashboardRefreshStatus.DO_NOT_REFRESH);

/** Read by the message above the activity arcs. */
export const refreshDashboardArcPrompt = (appState: AppState): void =>
  appState?.setRefreshDashboardArcPromptToggle?.(DashboardArcPromptRefreshStatus.REFRESH);

export const resetRefreshDashboardArcPrompt = (appState: AppState): void =>
  appState?.setRefreshDashboardArcPromptToggle?.(DashboardArcPromptRefreshStatus.DO_NOT_REFRESH);
