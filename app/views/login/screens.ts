/** One bundle for all: users who lose the network during the sign-in must still be able to open the login-blocked screen. */
export { Landing } from './landing';
export { LoginBlocked } from './login-blocked';
export { UpdateApp } from './update-app';
