import { NotBuilt } from '@/runtime/NotBuilt';

export default function Disclosure() {
  return <NotBuilt />;
}
