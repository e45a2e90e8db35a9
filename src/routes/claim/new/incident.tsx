import { NotBuilt } from '@/runtime/NotBuilt';

export default function NewClaimIncident() {
  return <NotBuilt />;
}
