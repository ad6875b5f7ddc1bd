/** One script for all: who loses the network at the sign-in must still get to the screen that tells of a block. */
export { Landing } from './landing';
export { LoginBlocked } from './login-blocked';
export { UpdateApp } from './update-app';
