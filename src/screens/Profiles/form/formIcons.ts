import { createIcon } from 'src/components/images/createIcon';

export const EditIcon = createIcon({ line: 'M4.25 19.75l1-4.5L16.5 4l3.5 3.5L8.75 18.75zM14 6.5l3.5 3.5' });
