import { NotBuilt } from '@/runtime/NotBuilt';

export default function DocumentPreview() {
  return <NotBuilt />;
}
