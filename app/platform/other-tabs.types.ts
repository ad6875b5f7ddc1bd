/** What the application's tabs in one browser tell each other. A phone has only the one. */
export interface OtherTabs {
  tellLogout: (userId: string) => void;
  onLogout: (listener: (userId: string) => void) => void;
}
