import { Buffer } from 'node:buffer';
import { createCipheriv, createDecipheriv, createHash, randomBytes, randomFillSync, randomUUID } from 'node:crypto';

class EncryptionKey {
  constructor(readonly key: Buffer) {}
  static generate = async () => new EncryptionKey(randomBytes(32));
  static import = async (text: string, encoding: BufferEncoding) => new EncryptionKey(Buffer.from(text, encoding));
  encoded = async (encoding: BufferEncoding) => this.key.toString(encoding);
}

class SealedData {
  constructor(
    readonly iv: Buffer,
    readonly rest: Buffer,
  ) {}
  static fromParts = (iv: string, rest: string) =>
    new SealedData(Buffer.from(iv, 'base64'), Buffer.from(rest, 'base64'));
  combined = async (encoding: BufferEncoding) => Buffer.concat([this.iv, this.rest]).toString(encoding);
}

export const ExpoCryptoAES = {
  EncryptionKey,
  SealedData,
  async encryptAsync(bytes: Uint8Array, { key }: EncryptionKey) {
    const iv = randomBytes(12);
    const cipher = createCipheriv('aes-256-gcm', key, iv);
    return new SealedData(iv, Buffer.concat([cipher.update(bytes), cipher.final(), cipher.getAuthTag()]));
  },
  async decryptAsync({ iv, rest }: SealedData, { key }: EncryptionKey) {
    const cipher = createDecipheriv('aes-256-gcm', key, iv).setAuthTag(rest.subarray(-16));
    return new Uint8Array(Buffer.concat([cipher.update(rest.subarray(0, -16)), cipher.final()]));
  },
};

export const ExpoCrypto = {
  randomUUID: () => randomUUID(),
  getRandomValues: (array: Uint8Array) => randomFillSync(array),
  digestStringAsync: async (algorithm: string, text: string, { encoding }: { encoding: 'hex' | 'base64' }) =>
    createHash(algorithm.replace('-', '')).update(text).digest(encoding),
};
