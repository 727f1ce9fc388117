import { AppLink } from '../screen/AppLink';

interface Props {
  agreed: boolean;
  onChange: (agreed: boolean) => void;
}

/** The terms of use, which have to be agreed to. */
export const ConsentRow = ({ agreed, onChange }: Props) => (
  <label className="row">
    <input type="checkbox" checked={agreed} onChange={({ target }) => onChange(target.checked)} />
    <span className="grow">
      Tôi đồng ý với <AppLink to="/policy">Điều khoản sử dụng và Chính sách bảo mật</AppLink> của ứng dụng
    </span>
  </label>
);
