declare module 'hash-wasm/dist/argon2.umd.min.js' {
  import type { argon2id } from 'hash-wasm';

  const component: { readonly argon2id: typeof argon2id };
  export default component;
}
