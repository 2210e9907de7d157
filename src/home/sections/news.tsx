/*
 * Ties three sections to home's list, each picking from the parts what its component needs.
 */
import React from 'react';
import {DashboardAnnouncementCard} from './DashboardAnnouncementCard';
import type {HomeSection} from './homeSection';
import {NotificationSection} from './NotificationSection';
import {QuicklinksSection} from './QuicklinksSection';

export const notificationSection: HomeSection = {
  id: 'notification-section',
  draw: ({home}) => <NotificationSection data={home.notificationData} />,
};

export const announcementsSection: HomeSection = {
  id: 'announcements-section',
  draw: ({home, screenName}) => (
    <DashboardAnnouncementCard announcementsData={home.dashboardAnnouncementData} screenName={screenName} />
  ),
};

export const quicklinksSection: HomeSection = {
  id: 'quick-link-section',
  // Takes nothing from the record, since the component fetches its own links; a new record
  // therefore doesn't draw it again.
  draw: ({screenName}) => <QuicklinksSection screenName={screenName} />,
};
