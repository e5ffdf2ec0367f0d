import { useState } from 'react';
import { Boundaries } from '#/lumeno/Boundaries';
import { Flex } from '#/lumeno/Flex';
import { Pagination } from '#/lumeno/Pagination';
import { Section } from '#/lumeno/Section';
import { usePaginationState } from '#/lumeno/usePaginationState';
import { Button } from '#/ui/kit/Button';
import { Example } from './Example';

export function LumenoExamples() {
  const paging = usePaginationState();
  return (
    <>
      <Example title="A region that fails, in a section with buttons">
        <Section title="Members" titleSub="12 people" titlePost={<Button basic>Add</Button>}>
          <Flex space="start">
            <Boundaries>
              <Fragile />
            </Boundaries>
            <Flex.Item push>The rest stays</Flex.Item>
          </Flex>
        </Section>
      </Example>
      <Example title="A pager">
        <Pagination state={paging} totalRecordCount={1030} />
        <Pagination state={paging} />
      </Example>
    </>
  );
}

function Fragile() {
  const [hasFailed, setFailed] = useState(false);
  if (hasFailed) throw new Error('An example of a failure');
  return (
    <Button basic onClick={() => setFailed(true)}>
      Fail
    </Button>
  );
}
