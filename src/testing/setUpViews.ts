import { cleanup, configure } from '@testing-library/react';
import { afterAll, afterEach, vi } from 'vitest';

// What loads at its first use takes a while on a busy machine.
configure({ asyncUtilTimeout: 5000 });

afterEach(() => {
  cleanup();
  // Tests share a window: where one has left a list, the next one would be led back to.
  sessionStorage.clear();
});

// What a view still loads when its file ends would be missing in the next one.
afterAll(() => vi.dynamicImportSettled());
