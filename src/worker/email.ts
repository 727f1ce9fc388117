const EMAIL = /^[\w.-]+@(?:[\w-]+\.)+[\w-]{2,}$/;

/** An e-mail address as repair workers may have it. */
export const isWorkerEmail = (text: string): boolean => EMAIL.test(text);

export const WRONG_EMAIL = 'Email không đúng định dạng, vui lòng nhập lại email!';
