/** The library's components that read the state tree themselves. */
export { Layout } from './frame/layout';
export { ScrollViewRefresh } from './frame/scroll-view-refresh';
export { ListRefresh } from './frame/list-refresh';
export { EnvMessage } from './frame/env-message';
