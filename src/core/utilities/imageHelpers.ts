type Picture = Blob | null | undefined;

/** Scales pictures, and puts them into the forms in which the server takes them. */
export const imageHelpers = {
  /** The picture as PNG, its longer side at most as long as asked; never enlarged. */
  createImg(image: HTMLImageElement, longestSide: number): Promise<Blob> {
    const { naturalWidth, naturalHeight } = image;
    const scale = Math.min(1, longestSide / Math.max(naturalWidth, naturalHeight));
    const canvas = document.createElement('canvas');
    canvas.width = Math.round(naturalWidth * scale);
    canvas.height = Math.round(naturalHeight * scale);
    canvas.getContext('2d')?.drawImage(image, 0, 0, canvas.width, canvas.height);
    return new Promise((resolve, reject) => {
      canvas.toBlob((blob) => {
        if (blob) resolve(blob);
        else reject(new Error('The picture could not be drawn.'));
      }, 'image/png');
    });
  },

  dataURItoBlob(dataURI: string): Blob {
    const bytes = atob(dataURI.slice(dataURI.indexOf(',') + 1));
    return new Blob([Uint8Array.from(bytes, (character) => character.charCodeAt(0))], {
      type: imageHelpers.dataUriMimeType(dataURI),
    });
  },

  dataUriMimeType: (dataURI: string): string =>
    /[^:][\w.+-]*\/[\w.+-]+(?=[;,])/.exec(dataURI)?.[0] ?? '',

  /** A picture of a product. */
  convertFormData(item: {
    readonly id: number;
    readonly ordering: number;
    readonly picture_480?: Picture;
    readonly picture_960?: Picture;
  }): FormData {
    const form = createForm({
      description: '',
      qvr_catalog: item.id,
      ordering: item.ordering,
      sys_custom_fields: null,
    });
    if (item.picture_480) form.append('image_480', item.picture_480, FILE_NAME);
    else if (item.picture_960) form.append('image_960', item.picture_960, FILE_NAME);
    return form;
  },

  convertFormDataBundle: (item: { readonly id: number; readonly picture_960: Blob }): FormData =>
    addPicture(
      createForm({ bundle: item.id, description: '', ordering: 0, sys_custom_fields: null }),
      item.picture_960,
    ),

  convertFormDataServiceTeam: (item: {
    readonly id: number;
    readonly picture_960: Blob;
  }): FormData =>
    addPicture(
      createForm({ description: '', ordering: 0, service_team: item.id, sys_custom_fields: null }),
      item.picture_960,
    ),
};

const FILE_NAME = 'blob.png';

function createForm(fields: Readonly<Record<string, string | number | null>>): FormData {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, String(value));
  return form;
}

function addPicture(form: FormData, picture: Blob): FormData {
  form.append('image_960', picture, FILE_NAME);
  return form;
}
