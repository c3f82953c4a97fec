/** Signs in at a local backend, and gives the member’s access token. */
export async function accessTokenAt(backendUrl: string, email: string): Promise<string> {
  const post = async (path: string, body: object) => {
    const init = { method: 'POST', headers: { apikey: 'key' }, body: JSON.stringify(body) };
    return (await fetch(`${backendUrl}/auth/v1/${path}`, init)).json();
  };
  await post('otp', { email });
  return (await post('verify', { email, token: '123456' })).access_token;
}
