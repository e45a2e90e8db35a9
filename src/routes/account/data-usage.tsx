import { NotBuilt } from '@/runtime/NotBuilt';

export default function DataUsage() {
  return <NotBuilt />;
}
