declare module '../../config/tables' {
  interface ConfigTables {
    FriendBaseConfig: {
      /** Friendship coins that can be given and taken in a day. */
      givecoin: number;
      receivecoin: number;
      /** Room on the lists of followers and of blocked players. */
      fanscount: number;
      blacklist: number;
    };
  }
}

export {};
