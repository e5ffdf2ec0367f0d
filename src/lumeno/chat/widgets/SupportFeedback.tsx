/** Holds the place of the questions about the agent's help. */
export function SupportFeedback() {
  return <h1>SupportFeedbackWidget</h1>;
}
