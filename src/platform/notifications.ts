import {
  AndroidImportance,
  addNotificationResponseReceivedListener,
  cancelAllScheduledNotificationsAsync,
  cancelScheduledNotificationAsync,
  clearLastNotificationResponse,
  DEFAULT_ACTION_IDENTIFIER,
  dismissAllNotificationsAsync,
  type NotificationResponse as ExpoResponse,
  getAllScheduledNotificationsAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  IosAuthorizationStatus,
  type NotificationPermissionsStatus,
  type NotificationTrigger,
  type NotificationTriggerInput,
  requestPermissionsAsync,
  SchedulableTriggerInputTypes,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import { Platform } from 'react-native';
import { withLockHeld } from './lockHold';
import type {
  DeviceNotifications,
  NotificationData,
  NotificationRequest,
  NotificationResponse,
  NotificationResponseSource,
} from './notificationsContract';

// Shown also while the app is open, without a sound.
setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: false,
    shouldSetBadge: false,
  }),
});

export const deliversNotifications = true;

export const notificationsAllowed: DeviceNotifications['notificationsAllowed'] = async () =>
  isAllowed(await getPermissionsAsync());

export const askForNotifications: DeviceNotifications['askForNotifications'] = async () =>
  isAllowed(
    await withLockHeld(() =>
      requestPermissionsAsync({ ios: { allowAlert: true, allowSound: false, allowBadge: false } }),
    ),
  );

/** An iPhone can allow them quietly, without a banner, and then does not call them granted. */
function isAllowed({ granted, ios }: NotificationPermissionsStatus): boolean {
  return granted || ios?.status === IosAuthorizationStatus.PROVISIONAL;
}

export const setNotificationChannel: DeviceNotifications['setNotificationChannel'] = async (channel) => {
  if (Platform.OS !== 'android') return;
  await setNotificationChannelAsync(channel.id, {
    name: channel.name,
    importance: AndroidImportance.DEFAULT,
    sound: null,
    ...(channel.vibration && { vibrationPattern: [...channel.vibration] }),
  });
};

export const scheduleNotification: DeviceNotifications['scheduleNotification'] = (request) => {
  const { identifier, title, body, data } = request;
  return scheduleNotificationAsync({
    ...(identifier && { identifier }),
    content: { title, body, data, sound: false },
    trigger: triggerOf(request),
  });
};

function triggerOf({ when, channelId }: NotificationRequest): NotificationTriggerInput {
  if (!when) return { channelId };
  if ('at' in when) return { type: SchedulableTriggerInputTypes.DATE, date: when.at, channelId };
  return {
    type: SchedulableTriggerInputTypes.TIME_INTERVAL,
    seconds: when.everySeconds,
    repeats: true,
    channelId,
  };
}

export const scheduledNotifications: DeviceNotifications['scheduledNotifications'] = async () => {
  const requests = await getAllScheduledNotificationsAsync();
  return requests.map(({ identifier, content, trigger }) => ({
    identifier,
    data: dataOf(content),
    repeats: repeats(trigger),
  }));
};

const repeats = (trigger: NotificationTrigger) => Boolean(trigger && 'repeats' in trigger && trigger.repeats);
const dataOf = ({ data }: { readonly data?: unknown }) => (data ?? {}) as NotificationData;

export const cancelNotification: DeviceNotifications['cancelNotification'] = cancelScheduledNotificationAsync;
export const cancelAllNotifications: DeviceNotifications['cancelAllNotifications'] =
  cancelAllScheduledNotificationsAsync;
export const dismissNotifications: DeviceNotifications['dismissNotifications'] = dismissAllNotificationsAsync;

export const notificationResponses: NotificationResponseSource = {
  defaultAction: DEFAULT_ACTION_IDENTIFIER,
  subscribe(handler) {
    const subscription = addNotificationResponseReceivedListener((response) => handler(responseOf(response)));
    return () => subscription.remove();
  },
  last() {
    const response = getLastNotificationResponse();
    return response ? responseOf(response) : undefined;
  },
  clear: clearLastNotificationResponse,
};

function responseOf({ actionIdentifier, notification }: ExpoResponse): NotificationResponse {
  const { identifier, content } = notification.request;
  return { action: actionIdentifier, identifier, data: dataOf(content), deliveredAt: notification.date };
}
