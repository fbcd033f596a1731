import { generateKeyPairSync, sign } from 'node:crypto';

const SEQUENCE = 0x30;
const SET = 0x31;
const INTEGER = 0x02;
const BIT_STRING = 0x03;
const OBJECT_ID = 0x06;
const TEXT = 0x0c;
const TIME = 0x17;
const VERSION = 0xa0;

const COMMON_NAME = '550403';
const ECDSA_WITH_SHA256 = '2a8648ce3d040302';

/** For a server that only tests talk to. Made anew each time, so that no key has to be kept. */
export function selfSignedCertificate() {
  const { privateKey, publicKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' });
  const algorithm = part(SEQUENCE, part(OBJECT_ID, Buffer.from(ECDSA_WITH_SHA256, 'hex')));
  const name = part(
    SEQUENCE,
    part(SET, part(SEQUENCE, part(OBJECT_ID, Buffer.from(COMMON_NAME, 'hex')), part(TEXT, Buffer.from('localhost')))),
  );
  const validity = part(SEQUENCE, part(TIME, Buffer.from('200101000000Z')), part(TIME, Buffer.from('491231000000Z')));
  const publicInfo = publicKey.export({ type: 'spki', format: 'der' });
  const version = part(VERSION, part(INTEGER, Buffer.from([2])));
  const contents = part(
    SEQUENCE,
    version,
    part(INTEGER, Buffer.from([1])),
    algorithm,
    name,
    validity,
    name,
    publicInfo,
  );
  const signature = Buffer.concat([Buffer.from([0]), sign('sha256', contents, privateKey)]);
  const certificate = part(SEQUENCE, contents, algorithm, part(BIT_STRING, signature)).toString('base64');
  return {
    key: privateKey.export({ type: 'pkcs8', format: 'pem' }),
    cert: `-----BEGIN CERTIFICATE-----\n${certificate.replace(/.{64}/g, '$&\n')}\n-----END CERTIFICATE-----\n`,
  };
}

/** One element of DER: what it is, how long, and its contents. */
function part(tag: number, ...contents: readonly Buffer[]): Buffer {
  const body = Buffer.concat(contents);
  const { length } = body;
  const size = length < 128 ? [length] : length < 256 ? [0x81, length] : [0x82, length >> 8, length & 0xff];
  return Buffer.concat([Buffer.from([tag, ...size]), body]);
}
