// Phones use their native animation driver. The browser needs animation-driver.web.ts.
export {};
