/** One kind of work that waits for the user, as the server sends it; `ForMe` is the count. */
export interface NotificationCountItem {
  NotificationGroupName: string;
  NotificationDesc: string;
  ForMe: string;
  DisplayOrder: number | string;
}
