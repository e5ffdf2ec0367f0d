/** A reporter for Vitest: prints what the measurements found as one table, in place of a list of tests. */
export default class FigureTable {
  /**
   * Goes to stderr, as failures and errors do, so that stdout carries the table alone.
   */
  onUserConsoleLog({ content }) {
    process.stderr.write(content);
  }

  onTestCaseResult(test) {
    const { state } = test.result();
    if (state !== 'skipped') console.error(`${state}: ${test.name}`);
  }

  /**
   * Rows come from the figures in each test's meta. A test without them adds no row, and its
   * errors are still printed below the table.
   */
  onTestRunEnd(modules, unhandledErrors) {
    const tests = modules.flatMap((module) => [...module.children.allTests()]);
    printTable([
      { measure: 'Measure', result: 'Result', aim: 'Aim' },
      ...tests.flatMap((test) => test.meta().figures ?? []),
    ]);
    const errors = [
      ...unhandledErrors,
      ...modules.flatMap((module) => module.errors()),
      ...tests.flatMap((test) => test.result().errors ?? []),
    ];
    for (const error of errors) console.error(`\n${error.stack ?? error.message}`);
  }
}

function printTable(rows) {
  const columns = ['measure', 'result', 'aim'];
  // The heading is one of the rows, so it can set a width too, and Math.max always has a length to
  // compare.
  const widths = columns.map((column) => Math.max(...rows.map((row) => row[column].length)));
  const lines = rows.map((row) =>
    columns
      .map((column, index) => row[column].padEnd(widths[index]))
      .join('  ')
      .trimEnd(),
  );
  lines.splice(1, 0, '─'.repeat(Math.max(...lines.map((line) => line.length))));
  console.log(`\n${lines.join('\n')}`);
}
