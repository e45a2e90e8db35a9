import { NotBuilt } from '@/runtime/NotBuilt';

export default function SignUp() {
  return <NotBuilt />;
}
