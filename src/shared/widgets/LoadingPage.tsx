import { CentredProgress } from '~/ui/CentredProgress';
import { Scaffold } from '~/ui/Scaffold';

/** A page of which nothing is known yet but the way back. */
export const LoadingPage = () => (
  <Scaffold title="">
    <CentredProgress />
  </Scaffold>
);
