/** From sad to happy. */
const MOUTHS = [
  'M16 34c3-5 13-5 16 0',
  'M16 32h16',
  'M16 30c4 3 12 3 16 0',
  'M15 28c2 9 16 9 18 0z',
] as const;

/** A face for one of the up to four ratings, the worst first. */
export function FeedbackFace({ mood }: { readonly mood: number }) {
  return (
    <svg
      viewBox="0 0 48 48"
      fill="none"
      stroke="currentColor"
      strokeWidth="2.5"
      strokeLinecap="round"
      strokeLinejoin="round"
      aria-hidden
    >
      <circle cx="24" cy="24" r="20" />
      <path d="M17 18v2M31 18v2" />
      <path d={MOUTHS[mood] ?? MOUTHS[3]} />
    </svg>
  );
}
