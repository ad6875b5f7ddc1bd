export interface LogChange {
  userId: string;
  logType: string;
}

/** What the application's tabs in one browser tell each other. A phone has only the one. */
export interface OtherTabs {
  tellLogout: (userId: string) => void;
  onLogout: (listener: (userId: string) => void) => void;
  /** One of a person's logs has been written to. */
  tellLogChange: (change: LogChange) => void;
  onLogChange: (listener: (change: LogChange) => void) => void;
}
