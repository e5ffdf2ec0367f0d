/** A long e-mail address, which breaks where it can best be read. */
export function BreakableAddress({ address }: { readonly address: string }) {
  const [name, host] = address.split('@');
  if (!host) return address;
  return (
    <>
      {name}
      <wbr />@{host}
    </>
  );
}
