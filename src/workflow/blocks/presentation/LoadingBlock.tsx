/*
 * Shows a large loader in the centre of a block frame.
 */
import { Loader } from '#/ui/kit/Loader';
import { BlockFrame } from '../BlockFrame';

export function LoadingBlock() {
  return (
    <BlockFrame align="centered">
      <Loader size="large" />
    </BlockFrame>
  );
}
