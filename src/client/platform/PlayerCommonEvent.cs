namespace zub.game;

/// <summary>The events of the player's account, of sharing and of copying.</summary>
public static class PlayerCommonEvent
{
    public const string PAY_FROM_QQ_RESULT = "player.pay.from.qq.result"; // string result
    public const string GET_TOKEN_RESULT = "player.get.token.result"; // string result
    public const string CHECK_UPDATE_INFO = "player.check.update.info"; // string result
    public const string PLAYER_LITTLE_LETTER_SHARE = "player.little.letter.share"; // string title, string description, string url
    public const string PLAYER_LITTLE_LETTER_SHARE_TO_LUA = "player.lettle.letter.share.to.lua"; // LuaTable share
    public const string PLAYER_COPY_LABLE_TEXT_LUA = "player.copy.lable.text.lua"; // LuaTable copy
}
