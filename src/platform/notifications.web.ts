import type { DeviceNotifications, NotificationResponseSource } from './notificationsContract';

// No notification of a browser outlives its tab, so none is promised, and there is never one to remove.
export const deliversNotifications = false;
export const notificationsAllowed: DeviceNotifications['notificationsAllowed'] = async () => false;
export const askForNotifications: DeviceNotifications['askForNotifications'] = async () => false;
export const setNotificationChannel: DeviceNotifications['setNotificationChannel'] = async () => undefined;
export const scheduleNotification: DeviceNotifications['scheduleNotification'] = async () => {
  throw new Error('a browser schedules no notifications');
};
export const scheduledNotifications: DeviceNotifications['scheduledNotifications'] = async () => [];
export const cancelNotification: DeviceNotifications['cancelNotification'] = async () => undefined;
export const cancelAllNotifications: DeviceNotifications['cancelAllNotifications'] = async () => undefined;
export const dismissNotifications: DeviceNotifications['dismissNotifications'] = async () => undefined;

export const notificationResponses: NotificationResponseSource = {
  defaultAction: '',
  subscribe: () => () => undefined,
  last: () => undefined,
  clear: () => undefined,
};
