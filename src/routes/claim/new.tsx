import { NotBuilt } from '@/runtime/NotBuilt';

export default function NewClaim() {
  return <NotBuilt />;
}
