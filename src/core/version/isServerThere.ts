/** Whether the application could be loaded anew. Without a connection, a reload would take away what is still there. */
export async function isServerThere(): Promise<boolean> {
  try {
    return (await fetch('/index.html', { method: 'HEAD', cache: 'no-store' })).ok;
  } catch {
    return false;
  }
}
