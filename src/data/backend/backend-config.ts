import { BACKEND_PUBLISHABLE_KEY, BACKEND_URL } from '@/common/settings';

/** What the app is built with: texts as they were given, or nothing. */
export interface SupabaseEnv {
  BACKEND_URL?: string;
  BACKEND_PUBLISHABLE_KEY?: string;
  DEV_CATALOG_URL?: string;
}

export interface SupabaseConfig {
  /** Without a trailing slash. */
  url: string;
  anonKey: string;
}

export function builtInSupabaseEnv(): SupabaseEnv {
  return { BACKEND_URL, BACKEND_PUBLISHABLE_KEY, DEV_CATALOG_URL: undefined };
}

/** Nothing when either setting is missing or blank: every feature of the backend is then off. */
export function readSupabaseConfig(
  env: SupabaseEnv = builtInSupabaseEnv(),
): SupabaseConfig | undefined {
  const url = env.BACKEND_URL?.trim().replace(/\/+$/, '');
  const anonKey = env.BACKEND_PUBLISHABLE_KEY?.trim();
  return url && anonKey ? { url, anonKey } : undefined;
}

/** Makes a repository's default factory, which gives nothing without a backend. */
export function whenConfigured<TokenGetter, Repository>(
  create: (config: SupabaseConfig, getAccessToken: TokenGetter) => Repository,
) {
  return (
    getAccessToken: TokenGetter,
    env: SupabaseEnv = builtInSupabaseEnv(),
  ): Repository | undefined => {
    const config = readSupabaseConfig(env);
    return config && create(config, getAccessToken);
  };
}

export function readSupabaseAuthConfig(
  env: SupabaseEnv = builtInSupabaseEnv(),
): SupabaseConfig | undefined {
  return readSupabaseConfig({ ...env, DEV_CATALOG_URL: undefined });
}

export function usesDevelopmentCatalog(): boolean {
  return false;
}
