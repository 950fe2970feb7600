/** Effects about an icon: a ground that shines, and a ring that glows. */
export const IconEffect = { ActEffect: ['eff_ui_huodongtubiao_di', 'eff_ui_ton_tubiao'] } as const;
