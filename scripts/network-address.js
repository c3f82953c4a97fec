const THIS_MACHINE = '127.0.0.1';

const PRIVATE = /^(10|192\.168|172\.(1[6-9]|2\d|3[01]))\./;
/** Containers, virtual machines and tunnels: no phone is in these. */
const VIRTUAL = /^(docker|br-|bridge|veth|virbr|vmnet|vmware|vbox|virtualbox|utun|tun|tap|wg)/i;

/**
 * The address at which a phone finds this machine: the chosen one, else the one in a private
 * network. A public address is never taken unasked, since anybody can sign in to the local backend.
 */
function networkAddress(chosen, interfaces) {
  const own = Object.entries(interfaces).flatMap(([name, addresses]) =>
    addresses.filter(({ family }) => family === 'IPv4').map(({ address }) => ({ name, address })),
  );
  const found = own.find(({ name, address }) =>
    chosen ? address === chosen : PRIVATE.test(address) && !VIRTUAL.test(name),
  );
  if (found) return found.address;
  const problem = chosen
    ? `${chosen} is no address of this machine.`
    : 'This machine seems to be in no private network.';
  const choices = own.map(({ address }) => address).join(', ');
  throw new Error(`${problem} Set SALTMERE_HOST to the one that the phone can reach: ${choices}.`);
}

module.exports = { networkAddress, THIS_MACHINE };
