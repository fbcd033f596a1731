import type {
  DeviceNotifications,
  NotificationRequest,
  NotificationResponse,
  NotificationResponseSource,
} from '../notificationsContract';

/** The notifications of the phone that Node tests run on, and what its owner and its system do with them. */
export const testNotifications = {
  allowed: true,
  /** What the person answers when asked. */
  answer: true,
  scheduled: new Map<string, NotificationRequest>(),
  delivered: [] as NotificationRequest[],
  last: undefined as NotificationResponse | undefined,
  /** Called before every call, by its name: what it throws or never settles, the phone refuses or never answers. */
  onCall: undefined as ((call: string, identifier?: string) => unknown) | undefined,
};

const handlers = new Set<(response: NotificationResponse) => void>();
let named = 0;

async function call(name: string, identifier?: string): Promise<void> {
  await testNotifications.onCall?.(name, identifier);
}

/** Somebody taps a notification that was delivered just now. */
export function tapNotification(identifier: string, route: string, action = notificationResponses.defaultAction): void {
  const response = { action, identifier, data: { route }, deliveredAt: Date.now() };
  testNotifications.last = response;
  for (const handler of [...handlers]) handler(response);
}

export const deliversNotifications = true;

export const notificationsAllowed: DeviceNotifications['notificationsAllowed'] = async () => {
  await call('allowed');
  return testNotifications.allowed;
};

export const askForNotifications: DeviceNotifications['askForNotifications'] = async () => {
  await call('ask');
  testNotifications.allowed = testNotifications.answer;
  return testNotifications.allowed;
};

export const setNotificationChannel: DeviceNotifications['setNotificationChannel'] = async ({ id }) =>
  call('channel', id);

export const scheduleNotification: DeviceNotifications['scheduleNotification'] = async (request) => {
  const identifier = request.identifier ?? `phone-${++named}`;
  await call('schedule', identifier);
  if (request.when) testNotifications.scheduled.set(identifier, request);
  else testNotifications.delivered.push(request);
  return identifier;
};

export const scheduledNotifications: DeviceNotifications['scheduledNotifications'] = async () => {
  await call('list');
  return [...testNotifications.scheduled].map(([identifier, { data, when }]) => ({
    identifier,
    data,
    repeats: when !== undefined && 'everySeconds' in when,
  }));
};

export const cancelNotification: DeviceNotifications['cancelNotification'] = async (identifier) => {
  await call('cancel', identifier);
  testNotifications.scheduled.delete(identifier);
};

export const cancelAllNotifications: DeviceNotifications['cancelAllNotifications'] = async () => {
  await call('cancelAll');
  testNotifications.scheduled.clear();
};

export const dismissNotifications: DeviceNotifications['dismissNotifications'] = async () => {
  await call('dismiss');
  testNotifications.delivered = [];
};

export const notificationResponses: NotificationResponseSource = {
  defaultAction: 'tap',
  subscribe(handler) {
    handlers.add(handler);
    return () => handlers.delete(handler);
  },
  last: () => testNotifications.last,
  clear() {
    testNotifications.last = undefined;
  },
};
