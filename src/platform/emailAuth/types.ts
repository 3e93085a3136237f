export interface EmailUser {
  userId: string;
  email: string;
}

export interface EmailAuth {
  signInWithEmailAndPassword(email: string, password: string): Promise<EmailUser>;
}
