import { NotBuilt } from '@/runtime/NotBuilt';

export default function Scan() {
  return <NotBuilt />;
}
