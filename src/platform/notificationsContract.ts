/** What a notification carries along: read back when it is listed or tapped. */
export type NotificationData = Readonly<Record<string, string | number | boolean>>;

/** A kind of notifications that a person can turn off in the system's settings. */
export interface NotificationChannel {
  readonly id: string;
  readonly name: string;
  /** Alternating pauses and vibrations in ms; the phone's own pattern without it. */
  readonly vibration?: readonly number[];
}

export interface NotificationRequest {
  /** Takes the place of one that is scheduled under the same name. The system chooses a name where none is given. */
  readonly identifier?: string;
  readonly channelId: string;
  readonly title: string;
  readonly body: string;
  readonly data: NotificationData;
  /** At once without it. */
  readonly when?: { readonly at: number } | { readonly everySeconds: number };
}

export interface ScheduledNotification {
  readonly identifier: string;
  readonly data: NotificationData;
  readonly repeats: boolean;
}

/** Somebody has answered a notification. */
export interface NotificationResponse {
  /** What was pressed: the notification itself, or a button on it. */
  readonly action: string;
  readonly identifier: string;
  readonly data: NotificationData;
  /** In ms since the epoch. */
  readonly deliveredAt: number;
}

export interface NotificationResponseSource {
  /** The action of a tap on the notification itself. */
  readonly defaultAction: string;
  /** Returns how to end it. */
  subscribe(handler: (response: NotificationResponse) => void): () => void;
  /** The latest response, also the one that the app was opened with. */
  last(): NotificationResponse | undefined;
  /** Forgets the latest response. */
  clear(): void;
}

/** Notifications that the device itself delivers, without a server. */
export interface DeviceNotifications {
  /** Whether this device can deliver a notification while the app is closed. */
  readonly deliversNotifications: boolean;
  notificationsAllowed(): Promise<boolean>;
  /** Asks the person where the system still lets it, and waits for the answer. */
  askForNotifications(): Promise<boolean>;
  setNotificationChannel(channel: NotificationChannel): Promise<void>;
  /** Gives the name under which it is scheduled. */
  scheduleNotification(request: NotificationRequest): Promise<string>;
  scheduledNotifications(): Promise<readonly ScheduledNotification[]>;
  cancelNotification(identifier: string): Promise<void>;
  cancelAllNotifications(): Promise<void>;
  /** Takes back those that were delivered. */
  dismissNotifications(): Promise<void>;
  readonly notificationResponses: NotificationResponseSource;
}
