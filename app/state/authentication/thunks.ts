export { resetPIN, setPIN, validatePIN } from './access-pin';
export { loginLocal, setTouchId } from './local-unlock';
export { masquerade, undoMasquerade } from './masquerade';
export { refreshSession } from './session-renewal';
export { loadSession } from './session-start';
export { login, signInWithOAuth } from './sign-in';
export { cleanAuthError, deleteAccount, logout, softLogout } from './sign-out';
