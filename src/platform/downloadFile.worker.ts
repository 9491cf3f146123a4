import { answerWith } from './background';
import { downloadFile } from './downloadFile';

answerWith(downloadFile);
