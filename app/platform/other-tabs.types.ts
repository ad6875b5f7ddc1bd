export interface LogChange {
  userId: string;
  logType: string;
}

/** Messages between the application's tabs in one browser. On phones, these functions do nothing. */
export interface OtherTabs {
  tellLogout: (userId: string) => void;
  onLogout: (listener: (userId: string) => void) => void;
  /** Tells the other tabs that one of this person's logs has changed. */
  tellLogChange: (change: LogChange) => void;
  onLogChange: (listener: (change: LogChange) => void) => void;
}
