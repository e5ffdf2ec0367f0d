import { Segment } from '#/ui/kit/Segment';
import { FileUploadField } from '#/ui/files/FileUploadField';
import { Columns } from './Example';

/** What screens are put together from besides the kit. */
export function ScreenPartExamples() {
  return (
    <Columns>
      <Segment>
        <FileUploadField
          label="Employees"
          accept=".csv"
          description="One line for each person, as the last export had it."
        />
      </Segment>
      <Segment>
        <FileUploadField label="Logo" accept=".png, .svg" isSubmitAvailable={false} />
      </Segment>
    </Columns>
  );
}
