/** What the check of an account answers, by result. */
export const LONGIN_ERROR_CODE: Readonly<Record<number, string>> = {
  1: '账号信息已过期，请重新登录',
  2: '没有这个账号',
  3: '账号已登录，请刷新页面，最长需等待3分钟后重新登录',
  4: '服务器忙',
  5: '服务器维护中',
  6: 'Session服务器出错，可能数据库没连接好',
  7: '服务器正在维护中！！！',
  8: '账号已纳入防沉迷系统，是否需要进行身份证信息填写？',
};

/** Those that pass by themselves: another session that has yet to end, a busy server or one in maintenance. */
export const passing: readonly (number | undefined)[] = [3, 4, 5, 6, 7];

/** What creating, renaming and changing a role answer, by result. */
export const Create_Actor_Error: Readonly<Record<number, string>> = {
  1: '角色不存在',
  2: '重复创建角色',
  3: '创建角色失败',
  4: '性别职业错误',
  5: '角色名称重复',
  6: '角色名含特殊字符',
  7: '角色名过长',
  8: '角色名含有屏蔽字',
  9: '角色名称重复',
};
