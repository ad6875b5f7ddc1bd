/** All asynchronous actions of the signed-in user and the viewing context. */
export { initializeUser, loadUser, openOwnRecord } from './initialize-user';
export { getMyScouts, loadMyScouts } from './my-scouts-thunks';
export { getUserRoles, loadUserRoles } from './roles-thunks';
export { getScoutData } from './scout-data';
export { setUserProgram, switchUser } from './switching';
export { getUserData, loadUserData } from './user-data';
