/*
 * Numbers the groups so that None is -1, Ref is 0 and Exp_1 to Exp_6 are 1 to 6, which lets the
 * table and the store hold them as plain integers.
 */
namespace LumoGame;

public enum ExpGroup { None = -1, Ref, Exp_1, Exp_2, Exp_3, Exp_4, Exp_5, Exp_6 }
