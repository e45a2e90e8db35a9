import { NotBuilt } from '@/runtime/NotBuilt';

export default function Risk() {
  return <NotBuilt />;
}
