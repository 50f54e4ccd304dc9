namespace ProtoCmd;

/// <summary>The channel that a chat message belongs to.</summary>
public static class enumChatType
{
    public const int CHAT_TYPE_DEFAULT = 0;
    public const int CHAT_TYPE_WORLD = 1;
    public const int CHAT_TYPE_UNION = 2;
    public const int CHAT_TYPE_LABA = 3;
    public const int CHAT_TYPE_SYSTEM = 4;
    public const int CHAT_TYPE_PRIVATE = 5;
    public const int CHAT_TYPE_FAIL = 6;
    public const int CHAT_TYPE_DEBUG = 7;
    public const int CHAT_TYPE_GM = 8;
}

/// <summary>Marks of a chat message, one bit each.</summary>
public static class enumChatSpecialFlag
{
    public const int CHATSPECIAL_SELFPOSITION = 1;
    public const int CHATSPECIAL_FROMGM = 2;
    public const int CHATSPECIAL_VOICE = 4;
}
