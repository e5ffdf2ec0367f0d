/** A long e-mail address, which breaks where it can best be read. One element, also for the grid that it may stand in. */
export function BreakableAddress({ address }: { readonly address: string }) {
  const [name, host] = address.split('@');
  if (!host) return address;
  return (
    <span>
      {name}
      <wbr />@{host}
    </span>
  );
}
