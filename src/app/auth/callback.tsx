import { Redirect } from 'expo-router';

/** Where a sign-in ends in the browser; the sign-in itself is completed from the address. */
export default function AuthCallbackRoute() {
  return <Redirect href="/account" />;
}
