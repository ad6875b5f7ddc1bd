import { createContext, useContext, type ReactNode } from 'react';
import { featureFlags, readFlag, type FlagKeys, type FlagTree, type FlagValue } from 'app/config/feature-flags';

const FlagsContext = createContext<FlagTree>(featureFlags);

export const FlagsProvider = ({ flags, children }: { flags: FlagTree; children: ReactNode }) => (
  <FlagsContext.Provider value={flags}>{children}</FlagsContext.Provider>
);

export const useFlags = (): FlagTree => useContext(FlagsContext);

/** The value of one flag, or `false` if the path doesn't exist. */
export const useFlag = (name: FlagKeys): FlagValue => readFlag(useFlags(), name) || false;

export interface FlagProps {
  /** The path as a list of keys. */
  name: FlagKeys;
  render?: () => ReactNode;
  children?: ReactNode;
  fallbackRender?: () => ReactNode;
}

/** Shows its content while the flag is on. */
export const Flag = ({ name, render, children, fallbackRender }: FlagProps) => {
  const isOn = Boolean(useFlag(name));
  return <>{isOn ? (render?.() ?? children) : fallbackRender?.()}</>;
};
