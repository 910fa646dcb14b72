/** An in-app notification. @provisional */
export interface InboxNotification {
  id: string;
}
