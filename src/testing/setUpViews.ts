import { cleanup, configure } from '@testing-library/react';
import { afterEach } from 'vitest';

// What loads at its first use takes a while on a busy machine.
configure({ asyncUtilTimeout: 5000 });

afterEach(() => {
  cleanup();
  // Tests share a window: where one has left a list, the next one would be led back to.
  sessionStorage.clear();
});
