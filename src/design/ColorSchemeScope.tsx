import { createContext, type ReactNode } from 'react';

export type ColorSchemeName = 'light' | 'dark';

export const ColorSchemeContext = createContext<ColorSchemeName | null>(null);

/** Everything inside draws in the given scheme, whatever the system's is. */
export function ColorSchemeScope({
  scheme,
  children,
}: {
  scheme: ColorSchemeName;
  children: ReactNode;
}) {
  return <ColorSchemeContext value={scheme}>{children}</ColorSchemeContext>;
}
