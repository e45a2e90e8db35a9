import { NotBuilt } from '@/runtime/NotBuilt';

export default function NewSupport() {
  return <NotBuilt />;
}
