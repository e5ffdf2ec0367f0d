let follower: (() => void) | undefined;

/** Parts of the application that somebody waits for, and that only a reload of the page can bring. */
export const missingParts = {
  follow: (tell: () => void) => {
    follower = tell;
  },
  report: () => follower?.(),
};
